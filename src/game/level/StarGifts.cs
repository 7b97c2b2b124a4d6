using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.Config;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.World;
using OrvoGame.World.Element;
using OrvoGame.World.Element.Entity;
using OrvoGame.World.LootOrb;

namespace OrvoGame.Level;

/// <summary>
/// What stars give while a level is played. It helps there, and what is left of it at the win is the player's: money
/// counts as taken, and the rest goes home.
/// </summary>
internal static class StarGifts
{
    /// <param name="deed">Where the star was won.</param>
    public static void Give(GameWorld world, int elementID, Vector2 deed)
    {
        if (ConfigManager.Element[elementID] is not { } row)
            return;
        var gift = new ElementInfo(elementID) { IsStarGift = true };
        var middle = world.GetScreenCenterTileIndex();
        var layer = world.GetElementLayer();
        if ((FindNook(world, row.Size, deed) ?? layer.Locater.FindRoom(middle, row.Size)) is { } tile)
            MiscHelper.PlayShopNewItemSfx(
                layer.PushElementAbsolute(gift, tile, true, false, layer.GetWorldPosition(middle)));
        else
            world.GetLootOrbLayer().PushOrb(
                new LootOrbInfo(layer.GetWorldPosition(middle), [new LootOrbItemInfo(gift)], TextId.MissionReward));
    }

    /// <summary>The isle's record is given up by now, so its bubbles may show what has gone home.</summary>
    public static void BringHome(GameWorld world)
    {
        var orbs = world.GetLootOrbLayer();
        foreach (var thing in world.GetElementLayer().Matcher.All())
        {
            if (!thing.IsAlive || thing.TakeMoney() || !(thing.Info.IsStarGift || thing is ElementPileEntity))
                continue;
            thing.Info.IsStarGift = true;
            orbs.PushOrb(thing);
            thing.PopSelf();
        }

        var gifts = orbs.GetLootOrbList().SelectMany(static orb => orb.Info.ItemList)
            .Where(static item => item.ElementInfo?.IsStarGift == true).ToList();
        gifts.ForEach(static gift => gift.ElementInfo!.IsStarGift = false);
        if (gifts.Count > 0)
            HomeManager.PushOrb(gifts, TextId.MissionReward, LootOrbQuality.Normal);
    }

    /// <summary>
    /// Free land in view that is least likely to be needed: with little other land about it, and far from the deed.
    /// </summary>
    private static Vector2Int? FindNook(GameWorld world, Vector2Int size, Vector2 deed)
    {
        var (layer, ground) = (world.GetElementLayer(), world.GetMap().GetTransform());
        Vector2Int? nook = null;
        var (fewest, farthest) = (int.MaxValue, 0f);
        foreach (var tile in world.Tiles)
        {
            if (!layer.IsEmpty(new Footprint(tile, size)) || !IsInView(layer.GetWorldPosition(tile)))
                continue;
            var (land, distance) = (0, Vector2.DistanceSquared(layer.GetWorldPosition(tile), deed));
            foreach (var near in new Footprint(tile - Vector2Int.One, size + new Vector2Int(2, 2)))
                land += layer.IsUsablePosition(near) ? 1 : 0;
            if (land < fewest || (land == fewest && distance > farthest))
                (nook, fewest, farthest) = (tile, land, distance);
        }

        return nook;

        bool IsInView(Vector2 place)
        {
            var point = UIHelper.WorldPosToScreenPos(ground.LocalToWorld(new Vector3(place, 0)));
            return Vector2.Clamp(point, Vector2.Zero, new Vector2(Host.Screen.Width, Host.Screen.Height)) == point
                && UIManager.FindOwner(Host.Input.Hit(point)) is null;
        }
    }
}
