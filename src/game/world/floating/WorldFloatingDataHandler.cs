using OrvoFramework.Core.Event;
using OrvoGame.Helper;
using OrvoGame.World;

namespace OrvoGame.DataHandler.World;

/// <summary>What the player catches of the things that drift by.</summary>
public static class WorldFloatingDataHandler
{
    /// <summary>Returns how many found room. None of them goes into an orb.</summary>
    public static int DispatchElement(int elementID, int count, Vector2 worldPos, Vector2 beginPos)
    {
        var world = WorldManager.GetWorld()!;
        var layer = world.GetElementLayer();
        var tile = world.GetTileIndexWithWorldPos(worldPos);
        var placed = 0;
        while (placed < count
            && layer.PushElement(elementID, tile, true, false, beginPos) is { } thing)
        {
            EventManager.Send(new GetFloatingEvent(thing));
            placed++;
        }
        if (placed > 0)
            Analyzer.CoreEntity.FloatGain(elementID, placed);
        if (placed < count)
            MiscHelper.ShowNoPlaceToast(beginPos);
        return placed;
    }

    /// <summary>The gift for an ad, in the camp only.</summary>
    public static void DispatchAdElement(Vector2 beginPos)
    {
        const int giftID = Configure.Home.FLOATING_AD_ELEMENT_ID;
        if (WorldManager.GetCamp() is not { } camp)
            return;
        Analyzer.CoreEntity.FloatGain(giftID, 1);
        Analyzer.AD.Reward.RewardElement(Analyzer.AD.From.Float, giftID);
        camp.GetElementLayer().PushElement(giftID, camp.GetScreenCenterTileIndex(), true, true, beginPos);
    }
}
