using OrvoFramework.Game;
using OrvoGame.Config;
using OrvoGame.Home;

namespace OrvoGame.UI.Home.Chain;

/// <summary>The almanac: the chains of a kind or the members of a chain, as its opener picks.</summary>
public sealed class ChainUI() : PageUI(UIDepthMode.Top, 3)
{
    private readonly List<ChainKindItem> _tabList = [];
    private ChainPageLayer _page = null!;
    private ChainDetailLayer _detail = null!;
    private int _kindId;

    /// <summary>The place in its chain of the member that the almanac was opened for.</summary>
    public int WorldStatusChainClicked { get; private set; }

    public void OpenPage(int kindId)
    {
        _detail.Hide();
        _page.Show(kindId);
        MarkTab(kindId);
    }

    public void OpenDetail(int kindId, int detailId, int index)
    {
        _page.Hide();
        _detail.Show(kindId, detailId, index);
        MarkTab(kindId);
    }

    /// <summary>Null while that row is far out of view.</summary>
    public SceneObject? FindLastDetailItem() => _detail.FindLastItem();

    /// <summary>From a chain to the others of its kind, and only then out.</summary>
    public override void OnBack()
    {
        if (!_detail.GoBack())
            Close();
    }

    protected override void OnOpen(object?[] paramsList)
    {
        WorldStatusChainClicked = paramsList is [int index, ..] ? index : 0;
        foreach (var kind in ConfigManager.ChainKind.GetKeyList())
            _tabList.Add(new ChainKindItem(FindChild("Kind")!, kind, OpenPage));
        _page = new ChainPageLayer(FindChild("Page")!, this);
        _detail = new ChainDetailLayer(FindChild("Detail")!, this);
        CurrencyItemOnMask.AddTo(this);
        this.AddButton("Name/CloseButton", Close);
        AudioManager.PlaySound(Configure.Audio.DialogOpenUri);
        Listen<ChainStateChangedEvent>(OnChainStateChanged);
    }

    protected override void OnClose() => AudioManager.PlaySound(Configure.Audio.DialogCloseUri);

    private void Close()
    {
        Analyzer.DlgArchiveKind.ClickClose(_detail.KindId, _detail.DetailId);
        UIManager.CloseUI(this);
    }

    private void MarkTab(int kindId)
    {
        _kindId = kindId;
        foreach (var tab in _tabList)
            tab.Refresh(kindId);
    }

    private void OnChainStateChanged()
    {
        MarkTab(_kindId);
        _page.Refresh();
        _detail.Refresh();
    }
}
