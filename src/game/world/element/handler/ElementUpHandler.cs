using OrvoGame.World.Build.Item;

namespace OrvoGame.World.Element;

/// <summary>A tap shows or hides what the building needs to grow.</summary>
public sealed class ElementUpHandler(ElementMainEntity master) : ElementBaseHandler(master)
{
    public override bool IsUseful => false;

    public override void OnClick()
    {
        if (Master is ElementBuildEntity { BuildItem: BuildUpgradeItem upgrade })
            upgrade.SwitchUIDisplay();
    }
}
