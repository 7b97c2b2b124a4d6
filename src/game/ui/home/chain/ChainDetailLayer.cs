using OrvoGame.Config;
using OrvoGame.Config.Home;
using OrvoGame.Home;
using OrvoGame.Home.Chain;
using Resource;

namespace OrvoGame.UI.Home.Chain;

/// <summary>The members of one chain, from low to high.</summary>
internal sealed class ChainDetailLayer
{
    private readonly SceneObject _layer;
    private readonly RowList<ChainDetailItem> _rows;
    private ChainDetailCfgLine _chain = null!;

    public ChainDetailLayer(SceneObject layer, ChainUI master)
    {
        _layer = layer;
        _rows = new RowList<ChainDetailItem>(
            layer.Find("LoopView")!, ResDefine.UiHomeChain.ChainDetailItem, static row => new ChainDetailItem(row),
            (row, index) => row.RefreshInfo(_chain, index, isLast: index == ShownCount - 1));
        layer.Find("BackButton").AddButton(() => OnBtnBackClick(master));
    }

    /// <summary>-1 while the layer is hidden, as <see cref="DetailId"/>.</summary>
    public int KindId { get; private set; } = -1;

    public int DetailId { get; private set; } = -1;

    private int ShownCount => Math.Min(_chain.ShowNumber, Math.Min(_chain.DetailList!.Length, _chain.Reward!.Length));

    public void Show(int kindId, int detailId, int index)
    {
        (KindId, DetailId, _chain) = (kindId, detailId, ConfigManager.ChainDetail[detailId]!);
        _layer.SetActive(true);
        _layer.SetText("TitleText", Lang.Get(_chain.NameID));
        _rows.Show(ShownCount, Math.Max(index, 0));
        Analyzer.DlgArchiveChain.Show(
            detailId, HomeManager.ChainSys.GetDetailCountWithState(detailId, ChainUnlockState.New));
    }

    public void Hide()
    {
        KindId = DetailId = -1;
        _layer.SetActive(false);
    }

    public void Refresh() => _rows.Refresh();

    public SceneObject? FindLastItem() => DetailId < 0 ? null : _rows.FindRow(ShownCount - 1);

    private void OnBtnBackClick(ChainUI master)
    {
        // The button calls a moment after the click; by then a tab may have been tapped.
        if (DetailId < 0)
            return;
        Analyzer.DlgArchiveChain.ClickBack(DetailId);
        Analyzer.DlgArchiveKind.ShowFrom("chain");
        master.OpenPage(KindId);
    }
}
