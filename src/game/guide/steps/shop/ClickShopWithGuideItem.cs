/*
 * Pauses the world and turns the shop's guide item on before it waits for ShopUI. Outside a level,
 * or without an active shop button, it aborts.
 */
using OrvoGame.Helper;
using OrvoGame.Player;

namespace OrvoGame.Guide;

/// <summary>In a challenge, whose clock stands still meanwhile.</summary>
public sealed class ClickShopWithGuideItem : ClickShop
{
    protected override bool IsLost => !WorldHelper.IsLevelWorld() || FindTarget() is not { IsActive: true };

    protected override void Begin()
    {
        PauseWorld();
        PlayerManager.ShopSys.SetShowGuideItem(true);
        base.Begin();
    }
}
