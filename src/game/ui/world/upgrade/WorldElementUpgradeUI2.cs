/*
 * Sets the building as it is beside the one named by the row's NextID, each with name, level and
 * picture, and offers a single button. That button goes through the shared Upgrade with isSkip
 * set, so the price is the skip price and no needs are listed or checked here.
 */
using OrvoGame.Helper;

namespace OrvoGame.UI.World;

/// <summary>An upgrade for gems alone, with the building before and after.</summary>
public sealed class WorldElementUpgradeUI2 : UpgradeDialogUI
{
    protected override void OnOpen(object?[] paramsList)
    {
        base.OnOpen(paramsList);
        ShowBuilding("Dialog/Content/OldBuilding", Item.ElementID);
        ShowBuilding("Dialog/Content/NewBuilding", Item.Row.NextID);
        UITransform.SetGemPrice("Dialog/Bottom/Upgrade/Text", Item.GetCurrentSkipCost());
        this.AddButton("Dialog/Bottom/Upgrade", () => Upgrade(isSkip: true));
        Analyzer.DlgElementUpdate.Show(Item.ElementID);
    }

    private void ShowBuilding(string path, int elementID)
    {
        this.SetText($"{path}/NameText", WorldHelper.GetElementName(elementID));
        this.SetText($"{path}/LevelText", RewardCell.FormatLevel(WorldHelper.GetElementLevel(elementID)));
        this.SetSprite($"{path}/IconImage", WorldHelper.GetElementIconUri(elementID));
    }
}
