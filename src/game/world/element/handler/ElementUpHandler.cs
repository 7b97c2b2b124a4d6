using OrvoGame.World.Build.Item;

namespace OrvoGame.World.Element;

/// <summary>A tap shows or hides what the building needs to grow.</summary>
public sealed class ElementUpHandler(ElementMainEntity master) : ElementBaseHandler(master)
{
    /// <summary>A ruin opens its window.</summary>
    public override bool IsUseful => Upgrade?.Row.IsRuin == true;

    private BuildUpgradeItem? Upgrade => (Master as ElementBuildEntity)?.BuildItem as BuildUpgradeItem;

    public override void OnClick() => Upgrade?.SwitchUIDisplay();
}
