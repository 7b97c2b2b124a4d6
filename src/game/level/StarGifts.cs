using OrvoFramework.Core.Event;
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
/// counts as taken, and the rest goes home. So does what the mend that wins the level has given.
/// </summary>
internal static class StarGifts
{
    /// <summary>What a mend sets in motion takes no longer to win the level.</summary>
    private const float MendTime = 3;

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

    /// <summary>In a level it is a thing of the isle like any other, unless the win follows at once.</summary>
    public static void GiveForMend(GameWorld world, int elementID, int count, Vector2Int tile, Vector2 from)
    {
        var (layer, size) = (world.GetElementLayer(), ConfigManager.Element[elementID]!.Size);
        List<LootOrbItemInfo> rest = [];
        var wins = new Subscriptions();
        Tween.After(MendTime, wins.Dispose);
        for (; count > 0; count--)
        {
            var gift = new ElementInfo(elementID) { IsStarGift = LevelManager.LevelController?.IsOver == true };
            wins.On<LevelVictoryEvent>(_ => gift.IsStarGift = true);
            if (layer.Locater.FindRoom(tile, size) is { } room)
                layer.PushElementAbsolute(gift, room, true, false, from);
            else
                rest.Add(new LootOrbItemInfo(gift));
        }

        if (rest.Count > 0)
            world.GetLootOrbLayer().PushOrb(new LootOrbInfo(layer.GetWorldPosition(tile), rest));
    }

    /// <summary>The isle's record is given up by now, so its bubbles only show what goes home.</summary>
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

        List<LootOrbItemInfo> gifts = [];
        foreach (var orb in orbs.GetLootOrbList())
            if (orb.Info.ItemList.FindAll(static item => item.ElementInfo?.IsStarGift == true) is { Count: > 0 } found)
            {
                gifts.AddRange(found);
                orb.FlyAway();
            }

        gifts.ForEach(static gift => gift.ElementInfo!.IsStarGift = false);
        if (gifts.Count > 0)
            HomeManager.PushOrb(gifts, TextId.MissionReward, LootOrbQuality.Normal);
    }

    /// <summary>
    /// Free land in view that is least likely to be needed: no rare ground, with little other land about it, and far from
    /// the deed. Sleeping land counts double, since things are brought to its rim.
    /// </summary>
    private static Vector2Int? FindNook(GameWorld world, Vector2Int size, Vector2 deed)
    {
        var (layer, ground) = (world.GetElementLayer(), world.GetMap().GetTransform());
        var stones = world.GetStoneLayer();
        var grounds = world.UnlockSys.GetAllNormalList().CountBy(stones.GetStoneKind).ToDictionary();
        Vector2Int? nook = null;
        var least = (IsRare: true, Land: int.MaxValue, Nearness: 0f);
        foreach (var tile in world.Tiles)
        {
            if (!layer.IsEmpty(new Footprint(tile, size)) || !IsInView(layer.GetWorldPosition(tile)))
                continue;
            var use = (
                IsRare: IsRare(tile),
                Land: 0,
                Nearness: -Vector2.DistanceSquared(layer.GetWorldPosition(tile), deed));
            foreach (var near in new Footprint(tile - Vector2Int.One, size + new Vector2Int(2, 2)))
                use.Land += layer.IsUsablePosition(near) ? 1 : layer.IsValidPosition(near) ? 2 : 0;
            if (use.CompareTo(least) < 0)
                (nook, least) = (tile, use);
        }

        return nook;

        bool IsRare(Vector2Int tile) => !Configure.World.IsSand(stones.GetStoneKind(tile), stones.GetData(tile))
            && 2 * grounds[stones.GetStoneKind(tile)] < grounds.Values.Max();

        bool IsInView(Vector2 place)
        {
            var point = UIHelper.WorldPosToScreenPos(ground.LocalToWorld(new Vector3(place, 0)));
            return Vector2.Clamp(point, Vector2.Zero, new Vector2(Host.Screen.Width, Host.Screen.Height)) == point
                && UIManager.FindOwner(Host.Input.Hit(point)) is null;
        }
    }
}
