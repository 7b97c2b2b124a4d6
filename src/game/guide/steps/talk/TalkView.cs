using OrvoGame.Helper;
using OrvoGame.World;
using OrvoGame.World.Element;
using OrvoGame.World.Map;

namespace OrvoGame.Guide;

/// <summary>
/// Puts what a talk is about above the speaker, who fills the lower half of an upright screen, and then into the middle.
/// </summary>
internal static class TalkView
{
    private const float FlightTime = 0.4f;

    /// <summary>From the middle of the view, in parts of its height.</summary>
    private const float Height = 0.16f;

    /// <summary>Measured alike: what lies lower is behind the speaker.</summary>
    private const float Ears = 0.05f;

    /// <summary>Around that point: whatever is seen so near to it stays where it is.</summary>
    private static readonly Vector2 Clear = new(0.3f, 0.08f);

    /// <summary>Among all of them, or those that are awake.</summary>
    public static Func<Action?> Of(int id) => () => Show(FindPlaces(id));

    /// <summary>Where the lock of that area was.</summary>
    public static Func<Action?> OfArea(int id) => () =>
        Show(WorldManager.GetCamp()?.GetMapData().FogData.GetValueOrDefault(id) is { } area
            ? [MatrixUtil.TileIndexToWorldPos(area.Position)]
            : []);

    /// <summary>What has come home from the levels.</summary>
    public static Action? ShowOrbs() =>
        Show(WorldManager.GetWorld()?.GetLootOrbLayer().GetLootOrbList() is [var orb, ..] ? [orb.Position] : []);

    public static Action? ShowRaft() => ShowOnWater(MatrixUtil.TileIndexToWorldPos(Configure.Home.DailyChestPosition));

    public static Action? ShowTaskBoat() => ShowOnWater(Configure.Home.DailyTaskWorldPos.AsVector2());

    /// <summary>It stays where it is, to be tapped next.</summary>
    private static Action? ShowOnWater(Vector2 place)
    {
        if (WorldHelper.IsCampWorld())
            Raise(Rect.FromCorners(place, place), CameraDefine.PreferCampCameraSize * 2);
        return null;
    }

    private static Action? Show(List<Vector2> subjects)
    {
        if (subjects.Count == 0)
            return null;
        var room = Rect.FromCorners(subjects.Aggregate(Vector2.Min), subjects.Aggregate(Vector2.Max));
        Raise(room, Host.Camera!.VisibleArea.Height);
        return () => WorldManager.GetMap().MoveTo(new Vector3(room.Center, 0), FlightTime);
    }

    private static List<Vector2> FindPlaces(int id)
    {
        if (WorldManager.GetWorld() is not { } world)
            return [];
        var things = world.GetElementLayer().Matcher;
        return WorldHelper.IsNpc(id)
            ? [.. world.GetNpcLayer().GetNpcList().Where(npc => npc.NpcID == id).Select(static npc => npc.Position)]
            : [.. (things.WithID(id) is { Count: > 0 } awake ? awake : things.WithID(id, true)).Select(Middle)];

        static Vector2 Middle(ElementMainEntity thing) => thing.Middle;
    }

    /// <param name="height">What the view is to show from top to bottom.</param>
    private static void Raise(Rect subjects, float height)
    {
        var view = Host.Camera!.VisibleArea;
        var lowest = Ears + subjects.Height / 2 / height;
        var rise = Math.Max(Height, lowest);
        var off = Vector2.Abs((subjects.Center - view.Center) / view.Size - new Vector2(0, rise));
        if (height != view.Height || off.X > Clear.X || off.Y > Math.Min(Clear.Y, rise - lowest))
            WorldManager.GetMap().MoveTo(
                new Vector3(subjects.Center - new Vector2(0, rise * height), 0), height / 2, FlightTime);
    }
}
