/*
 * Shows the chains of one kind as a list in which each row stands for two neighbouring entries.
 * ChainUI drives it: Show picks the kind, Refresh redraws the rows after a chain changes state,
 * and Hide makes way for the detail layer.
 */
using OrvoGame.Config;
using OrvoGame.Home;
using OrvoGame.Home.Chain;
using Resource;

namespace OrvoGame.UI.Home.Chain;

/// <summary>The chains of one kind, two cards in a row.</summary>
internal sealed class ChainPageLayer
{
    private readonly SceneObject _layer;
    private readonly RowList<ChainPageItem> _rows;
    private int[] _detailList = [];

    public ChainPageLayer(SceneObject layer, ChainUI master)
    {
        _layer = layer;
        _rows = new RowList<ChainPageItem>(
            layer.Find("LoopView")!, ResDefine.UiHomeChain.ChainPageItem, row => new ChainPageItem(row, master),
            (row, index) => row.RefreshInfo(_detailList, 2 * index));
    }

    public void Show(int kindId)
    {
        _layer.SetActive(true);
        _layer.SetText("TitleText", Lang.Get(ConfigManager.ChainKind[kindId]!.NameID));
        _detailList = HomeManager.ChainSys.GetDetailList(kindId);
        // Rounds up: 5 chains take 3 rows, and the last starts at entry 4 with no partner.
        // _detailList is set first because the row callback reads it.
        _rows.Show((_detailList.Length + 1) / 2);
        Analyzer.DlgArchiveKind.ShowTab(
            kindId, HomeManager.ChainSys.GetKindCountWithState(kindId, ChainUnlockState.New));
    }

    public void Hide() => _layer.SetActive(false);

    public void Refresh() => _rows.Refresh();
}
