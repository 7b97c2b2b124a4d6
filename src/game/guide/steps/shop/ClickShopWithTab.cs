/*
 * Sets the shop's TabIndex just before the mask appears. Outside the camp it has no target.
 */
using OrvoGame.Helper;
using OrvoGame.Player;

namespace OrvoGame.Guide;

/// <summary>The camp's shop, which opens on that tab.</summary>
public sealed class ClickShopWithTab(ClickShopWithTab.ShopTab tab) : ClickShop
{
    /// <summary>
    /// The order counts: the value is cast to the tab index, so Treasure selects 2.
    /// </summary>
    public enum ShopTab
    {
        Daily,
        Npc,
        Treasure,
        Build,
    }

    protected override SceneObject? FindTarget() => WorldHelper.IsCampWorld() ? base.FindTarget() : null;

    protected override Action? Lock(SceneObject target)
    {
        PlayerManager.ShopSys.TabIndex = (int)tab;
        return null;
    }
}
