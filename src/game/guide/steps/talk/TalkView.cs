using OrvoGame.Helper;
using OrvoGame.World;
using OrvoGame.World.Element;
using OrvoGame.World.Map;

namespace OrvoGame.Guide;

/// <summary>Puts what a talk is about above the speaker, who fills the lower half of any screen.</summary>
internal static class TalkView
{
    private const float FlightTime = 0.4f;

    /// <summary>From the middle of the view, in parts of its height.</summary>
    private const float Height = 0.16f;

    /// <summary>Around that point: whatever is seen so near to it stays where it is.</summary>
    private static readonly Vector2 Clear = new(0.3f, 0.08f);

    /// <summary>Among all of them, or those that are awake.</summary>
    public static Action Of(int id) => () =>
    {
        if (FindPlace(id) is { } place)
            Show(place, Host.Camera!.VisibleArea.Height);
    };

    /// <summary>Where the lock of that area was.</summary>
    public static Action OfArea(int id) => () =>
    {
        if (WorldManager.GetCamp()?.GetMapData().FogData.GetValueOrDefault(id) is { } area)
            Show(MatrixUtil.TileIndexToWorldPos(area.Position), Host.Camera!.VisibleArea.Height);
    };

    public static void ShowRaft() =>
        ShowInCamp(MatrixUtil.TileIndexToWorldPos(Configure.Home.DailyChestPosition));

    public static void ShowTaskBoat() => ShowInCamp(Configure.Home.DailyTaskWorldPos.AsVector2());

    /// <summary>What has come home from the levels.</summary>
    public static void ShowOrbs()
    {
        if (WorldManager.GetWorld()?.GetLootOrbLayer().GetLootOrbList() is [var orb, ..])
            Show(orb.Position, Host.Camera!.VisibleArea.Height);
    }

    private static void ShowInCamp(Vector2 place)
    {
        if (WorldHelper.IsCampWorld())
            Show(place, CameraDefine.PreferCampCameraSize * 2);
    }

    private static Vector2? FindPlace(int id)
    {
        if (WorldManager.GetWorld() is not { } world)
            return null;
        var things = world.GetElementLayer().Matcher;
        List<Vector2> places = WorldHelper.IsNpc(id)
            ? [.. world.GetNpcLayer().GetNpcList().Where(npc => npc.NpcID == id).Select(static npc => npc.Position)]
            : [.. (things.WithID(id) is { Count: > 0 } awake ? awake : things.WithID(id, true)).Select(Middle)];
        return places.Count == 0 ? null : places.Aggregate(static (sum, place) => sum + place) / places.Count;

        static Vector2 Middle(ElementMainEntity thing) => thing.Middle;
    }

    /// <param name="height">What the view is to show from top to bottom.</param>
    private static void Show(Vector2 place, float height)
    {
        var view = Host.Camera!.VisibleArea;
        var off = Vector2.Abs((place - view.Center) / view.Size - new Vector2(0, Height));
        if (height != view.Height || off.X > Clear.X || off.Y > Clear.Y)
            WorldManager.GetMap().MoveTo(
                new Vector3(place - new Vector2(0, Height * height), 0), height / 2, FlightTime);
    }
}
