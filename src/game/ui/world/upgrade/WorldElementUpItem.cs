using OrvoFramework.Game;
using OrvoGame.Helper;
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
        this.SetText("NameText", WorldHelper.GetElementName(need.ElementID));
        this.ShowThing("BgImage/IconImage", need.ElementID);
        this.AddButton("Button", Collect);
        RefreshCollectInfo();
    }

    public event Action? Collected;

    private void Collect()
    {
        if (_upgradeItem.CollectTargetElement(_need) == 0)
            return;
        RefreshCollectInfo();
        AudioManager.PlaySound(Configure.Audio.World.FissionUri);
        MiscHelper.PlayButtonClickActor(FindChild("BgImage")!);
        Collected?.Invoke();
    }

    private void RefreshCollectInfo()
    {
        var missing = _upgradeItem.GetMissingCount(_need);
        var given = _need.Count - missing;
        var canGive = _upgradeItem.GetTargetList(_need.ElementID).Count > 0;
        this.SetText(
            "CollectBar/CollectText", $"{MiscHelper.FormatNumber(given)} / {MiscHelper.FormatNumber(_need.Count)}");
        this.SetBar("CollectBar", missing == 0 ? 1 : (float)given / _need.Count);
        SetActive("CompleteImage", missing == 0);
        SetActive("Button", missing > 0);
        GetComponent<Button>("Button")!.Interactable = canGive;
        this.SetSprite(
            "Button", canGive ? Configure.Common.GiveButtonEnable : Configure.Common.GiveButtonNotEnable);
    }
}
