/*
 * Lists the needs of an upgrade as rows and offers two ways to pay for it. The confirm button
 * takes the row's currency and works only when all needs are met, while the skip button takes
 * gems. Each row sends ElementUpgradeCollectEvent after a hand-in, and RefreshButtonState answers
 * it for both buttons.
 */
using OrvoGame.Helper;
using OrvoGame.World;
using Resource;

namespace OrvoGame.UI.World;

/// <summary>An upgrade for things from the map and a price, or for gems in place of both.</summary>
public sealed class WorldElementUpgradeUI1 : UpgradeDialogUI
{
    private const string Confirm = "Dialog/Bottom/ConfirmButton";
    private const string Skip = "Dialog/Bottom/SkipButton";

    protected override void OnOpen(object?[] paramsList)
    {
        base.OnOpen(paramsList);
        foreach (var need in Item.Needs)
        {
            var row = FindChild("Dialog/Content/LoopView/Viewport/Content")
                .AddCell(ResDefine.UiWorld.WorldElementUpItem);
            _ = new WorldElementUpItem(row, need, Item);
        }

        var (name, level) = (WorldHelper.GetElementName(Item.ElementID), Item.GetBuild().Level);
        this.SetText("Dialog/Tittle/NameText", $"{name} Lv. {level}");
        UITransform.SetPrice($"{Confirm}/PriceText", Item.Row.CurType, Item.Row.Cost);
        this.SetSprite($"{Confirm}/IconImage", MiscHelper.GetCurrencyUri(Item.Row.CurType));
        Listen<ElementUpgradeCollectEvent>(RefreshButtonState);
        RefreshButtonState();
        this.AddButton(Confirm, () => Upgrade(isSkip: false));
        this.AddButton(Skip, () => Upgrade(isSkip: true));
        Analyzer.DlgElementUpdate.Show(Item.ElementID, Item.GetProgress());
    }

    /// <summary>
    /// Runs once on opening and again after each hand-in, because the skip cost is asked for anew
    /// along with the state of the needs. The skip button isn't locked here, whatever is missing.
    /// </summary>
    private void RefreshButtonState()
    {
        var isComplete = Item.HasAllNeeds();
        GetComponent<Button>(Confirm)!.Interactable = isComplete;
        this.SetButtonLook(Confirm, isComplete ? ButtonLook.Green : ButtonLook.Grey);
        UITransform.SetGemPrice($"{Skip}/PriceText", Item.GetCurrentSkipCost());
    }
}
