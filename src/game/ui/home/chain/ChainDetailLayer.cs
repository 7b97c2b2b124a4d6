/*
 * Lists the members of one chain and collects the reward of a new one. Show sets the ids and
 * _chain before it shows the rows, which read them; Hide puts the ids back to -1, by which GoBack
 * and FindLastItem know that nothing is shown. A tapped row calls Reveal, which leaves the unlock
 * to ChainDataHandler and adds sound and effects. Repainting the rows after it is up to whoever
 * calls Refresh.
 */
using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.Config;
using OrvoGame.Config.Home;
using OrvoGame.DataHandler;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Home.Chain;
using OrvoGame.Player.Currency;
using Resource;

namespace OrvoGame.UI.Home.Chain;

/// <summary>The members of one chain, from low to high.</summary>
internal sealed class ChainDetailLayer
{
    private readonly SceneObject _layer;
    private readonly ChainUI _master;
    private readonly RowList<ChainDetailItem> _rows;
    private ChainDetailCfgLine _chain = null!;

    public ChainDetailLayer(SceneObject layer, ChainUI master)
    {
        _layer = layer;
        _master = master;
        // The refresh lambda reads _chain and _rows when it runs, not here, so both must be set
        // before any row is refreshed.
        _rows = new RowList<ChainDetailItem>(
            layer.Find("LoopView")!, ResDefine.UiHomeChain.ChainDetailItem, row => new ChainDetailItem(row, Reveal),
            (row, index) => row.RefreshInfo(
                _chain, index, isLast: index == ShownCount - 1, isInLine: _rows!.Columns > 1));
        layer.Find("BackButton").AddButton(() => GoBack());
    }

    /// <summary>-1 while the layer is hidden, as <see cref="DetailId"/>.</summary>
    public int KindId { get; private set; } = -1;

    public int DetailId { get; private set; } = -1;

    /// <summary>
    /// The smallest of the three, so that each index below it fits both arrays: a ShowNumber of 8
    /// with 6 members and 7 rewards gives 6.
    /// </summary>
    private int ShownCount => Math.Min(_chain.ShowNumber, Math.Min(_chain.DetailList!.Length, _chain.Reward!.Length));

    public void Show(int kindId, int detailId, int index)
    {
        (KindId, DetailId, _chain) = (kindId, detailId, ConfigManager.ChainDetail[detailId]!);
        _layer.SetActive(true);
        _layer.SetText("TitleText", Lang.Get(_chain.NameID));
        // A negative index counts as the first member.
        _rows.Show(ShownCount, Math.Max(index, 0));
        Analyzer.DlgArchiveChain.Show(
            detailId, HomeManager.ChainSys.GetDetailCountWithState(detailId, ChainUnlockState.New));
    }

    public void Hide()
    {
        KindId = DetailId = -1;
        _layer.SetActive(false);
    }

    /// <summary>To the chains of its kind; false when no chain is shown.</summary>
    public bool GoBack()
    {
        if (DetailId < 0)
            return false;
        Analyzer.DlgArchiveChain.ClickBack(DetailId);
        Analyzer.DlgArchiveKind.ShowFrom("chain");
        _master.OpenPage(KindId);
        return true;
    }

    public void Refresh() => _rows.Refresh();

    /// <summary>
    /// The id is checked first because ShownCount needs _chain, which is null until the first Show.
    /// </summary>
    public SceneObject? FindLastItem() => DetailId < 0 ? null : _rows.FindRow(ShownCount - 1);

    private void Reveal(int index)
    {
        var (id, reward) = (_chain.DetailList![index], _chain.Reward![index]);
        if (!ChainDataHandler.UnlockChain(id, WorldHelper.GetElementOrNpcLevel(id), reward))
            return;
        AudioManager.PlaySound(Configure.Audio.Home.UnlockChainItem);
        // Without a row for this member only the effects are left out; the unlock has already gone
        // through.
        if (_rows.FindRow(index) is not { } row)
            return;
        SfxManager.PlayParticleSfx(row, ResDefine.SfxHome.EffUnlockChain, position: new Vector2(0, 9));
        var label = LabelHelper.ShowCurrencyLabel(row, new Vector2(175, -34), CurrencyType.Gem, reward);
        // Sorted 10 above the row, so that the label is drawn over it.
        UIHelper.AddCanvasLayer(label?.Object.Parent, EngineHelper.GetSortingOrderUpper(row) + 10);
    }
}
