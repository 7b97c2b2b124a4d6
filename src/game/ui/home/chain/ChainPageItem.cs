/*
 * Shows two neighbouring chains of a list as cards in one reusable row. RefreshInfo puts the chain
 * ids into _detailIds and has ShowCard paint each side; the handlers made in the constructor look
 * the id up there when they run. A click on an open card goes through Open to the master, which
 * shows the chain's members.
 */
using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.Config;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Home.Chain;

namespace OrvoGame.UI.Home.Chain;

/// <summary>Two cards, each a chain with how much of it is known. One without any find is a shape.</summary>
internal sealed class ChainPageItem
{
    private readonly SceneObject _row;
    private readonly SceneObject[] _cards;
    private readonly int[] _detailIds = [0, 0];

    public ChainPageItem(SceneObject row, ChainUI master)
    {
        _row = row;
        _cards = [row.Find("Item1")!, row.Find("Item2")!];
        foreach (var (side, card) in _cards.Index())
        {
            // Each pass of the foreach has its own side, so each handler keeps to its card while
            // the id behind it changes with the row.
            UIHelper.AddClickEvent(
                card, () => Open(master, _detailIds[side]), Configure.Audio.ClickUri, EventSystemType.ClickTap);
            card.GetOrAdd<MouseLight>().Answers = () => !HomeManager.ChainSys.IsLockPage(_detailIds[side]);
        }
    }

    public void RefreshInfo(int[] detailList, int first)
    {
        _row.Name = $"ChainPageItem{first}_{first + 1}";
        for (var side = 0; side < _cards.Length; side++)
        {
            // Past the end of the list this gives 0, the mark of an empty side. With 5 chains and
            // first at 4, the left card shows the fifth and the right one is hidden.
            _detailIds[side] = detailList.ElementAtOrDefault(first + side);
            ShowCard(_cards[side], _detailIds[side]);
        }
    }

    private static void ShowCard(SceneObject card, int detailId)
    {
        var chains = HomeManager.ChainSys;
        var isOpen = !chains.IsLockPage(detailId);
        card.SetActive(detailId != 0);
        // Without a config line the card keeps its former content; for id 0 it is already hidden.
        if (ConfigManager.ChainDetail[detailId] is not { } chain)
            return;
        card.SetSprite(isOpen ? Configure.Home.ChainPageBgNormal : Configure.Home.ChainPageBgLock);
        card.SetSprite("Name", isOpen ? Configure.Home.ChainPageTitleNormal : Configure.Home.ChainPageTitleLock);
        card.SetText("Name/NameText", Lang.Get(isOpen ? chain.NameID : TextId.Locked));
        card.SetRedDot(chains.GetDetailCountWithState(detailId, ChainUnlockState.New));
        UIHelper.SetActive(card, "LockImage", !isOpen);
        UIHelper.SetActive(card, "BgImg", isOpen);
        UIHelper.SetActive(card, "IconImage", isOpen);
        UIHelper.SetActive(card, "ChainText", isOpen);
        var (known, all) = (chains.GetDetailCountWithState(detailId, ChainUnlockState.Unlock), chain.Reward!.Length);
        // The same icon goes to whichever picture is visible, the full one or the shape.
        card.SetSprite(isOpen ? "IconImage" : "LockImage/Unmet", WorldHelper.FormatIconElementUri(chain.Icon));
        card.SetText("ChainText", $"{known} / {all}");
        // The cast keeps the fraction: 3 of 8 fills 0.375 of the bar, where whole numbers would
        // give 0.
        card.SetBar("BgImg", (float)known / all);
    }

    private static void Open(ChainUI master, int detailId)
    {
        var chains = HomeManager.ChainSys;
        if (chains.IsLockPage(detailId))
            return;
        Analyzer.DlgArchiveKind.ClickChain(detailId);
        Analyzer.DlgArchiveChain.ShowFrom("kind");
        master.OpenDetail(ConfigManager.ChainDetail[detailId]!.KindID, detailId, chains.GetNewItemIndex(detailId));
    }
}
