/*
 * Fills one row of an upgrade's needs and lets the player hand things in. A click goes to Collect,
 * which has the upgrade item take what it can, redraws the row and sends an event by which the
 * dialog around it can refresh its own buttons. ShowNeed is static and works without an instance,
 * for rows that only display.
 */
using OrvoFramework.Core.Event;
using OrvoFramework.Game;
using OrvoGame.Helper;
using OrvoGame.World;
using OrvoGame.World.Build.Item;

namespace OrvoGame.UI.World;

/// <summary>One kind of thing that an upgrade asks for, with the button that hands it in.</summary>
public sealed class WorldElementUpItem : WidgetRoot
{
    private readonly UpgradeNeed _need;
    private readonly BuildUpgradeItem _upgradeItem;

    public WorldElementUpItem(SceneObject root, UpgradeNeed need, BuildUpgradeItem upgradeItem)
    {
        (UITransform, _need, _upgradeItem) = (root, need, upgradeItem);
        root.Name = nameof(WorldElementUpItem);
        this.AddButton("Button", Collect);
        RefreshCollectInfo();
    }

    /// <summary>The thing, and how many of it there are.</summary>
    public static void ShowNeed(SceneObject row, UpgradeNeed need, int count)
    {
        row.SetText("NameText", WorldHelper.GetElementName(need.ElementID));
        row.ShowThing("BgImage/IconImage", need.ElementID);
        row.SetText(
            "CollectBar/CollectText", $"{MiscHelper.FormatNumber(count)} / {MiscHelper.FormatNumber(need.Count)}");
        row.SetBar("CollectBar", (float)count / need.Count);
        row.Find("CompleteImage")!.SetActive(count == need.Count);
        row.Find("Button")!.SetActive(count < need.Count);
    }

    private void Collect()
    {
        // Nothing was taken, so there is neither a sound nor an event.
        if (_upgradeItem.CollectTargetElement(_need) == 0)
            return;
        RefreshCollectInfo();
        AudioManager.PlaySound(Configure.Audio.World.FissionUri);
        MiscHelper.PlayButtonClickActor(FindChild("BgImage")!);
        EventManager.SendGuarded<ElementUpgradeCollectEvent>();
    }

    private void RefreshCollectInfo()
    {
        var missing = _upgradeItem.GetMissingCount(_need);
        // Asks whether the map has anything to give now, which is apart from how much is still
        // missing.
        var canGive = _upgradeItem.GetTargetList(_need.ElementID).Count > 0;
        ShowNeed(UITransform, _need, _need.Count - missing);
        GetComponent<Button>("Button")!.Interactable = canGive;
        this.SetSprite(
            "Button", canGive ? Configure.Common.GiveButtonEnable : Configure.Common.GiveButtonNotEnable);
    }
}
