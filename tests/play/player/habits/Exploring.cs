/*
 * Both habits try their candidates one by one and stop at the first gesture that the finger
 * reports as made.
 */
using OrvoGame.World.Fog;

namespace Tolvan.Play.Habits;

/// <summary>Opens the mist wherever that costs nothing.</summary>
internal static class Exploring
{
    public static bool TapLock(Turn turn) => turn.Map.World.GetFogLayer().GetChunkList().Any(area =>
        area.ChunkType == FogChunkType.Normal
        && area.GetChunkUI()?.FindChild("Tap") is { IsActive: true } button && turn.Finger.Tap(button));

    /// <summary>
    /// Land leaves out the tiles of seals, so what already lies on one seal isn't carried off to
    /// another.
    /// </summary>
    public static bool BringKey(Turn turn) => turn.Map.Seals
        .Where(static seal => Stage.World.UnlockSys.IsAwakePosition(seal.BasePosition)
            && Stage.IdAt(seal.BasePosition) != seal.WantedID)
        .Any(seal => turn.Map.Awake.Any(thing => thing.ElementID == seal.WantedID
            && turn.Map.Land.Contains(thing.Location.Position) && turn.Finger.Drag(thing, seal.BasePosition)));
}
