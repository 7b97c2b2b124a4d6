using OrvoGame.UI;
using OrvoGame.UI.Guide;
using OrvoGame.World;
using OrvoGame.World.Element;
using OrvoGame.World.Map;

namespace OrvoGame.Guide;

/// <summary>Points at something on the map, where the player stays free to do anything else.</summary>
public abstract class MapStep : GuideStep
{
    private const float FlightTime = 0.5f;

    /// <summary>The part of the screen, from its middle, that no bar, banner or button covers.</summary>
    private static readonly Vector2 ClearView = new(0.65f, 0.4f);

    private GuideHandSceneUI? _handUI;

    protected static ElementMainEntity? FindElement(int elementId, bool getLocked = false) =>
        WorldManager.GetWorld()?.GetElementLayer().Matcher.WithID(elementId, getLocked).FirstOrDefault();

    /// <summary>The player may have looked elsewhere, and a hand out of sight helps nobody.</summary>
    protected static void BringIntoView(SceneObject thing)
    {
        var place = thing.Position.AsVector2();
        if (CameraDefine.IsFar || CameraDefine.IsOutside(place, ClearView))
            WorldManager.GetMap().Approach(place, FlightTime);
    }

    /// <summary>Until it is hidden or the step ends. One that is there already stays.</summary>
    protected GuideHandSceneUI? ShowHand(SceneObject thing, Vector2 place, HandMotionType motion)
    {
        OnEnd(HideHand);
        return _handUI ??= SceneHelper.OpenUI<GuideHandSceneUI>(thing, new Vector3(place, 0), motion);
    }

    protected void HideHand()
    {
        SceneHelper.CloseUI(_handUI);
        _handUI = null;
    }
}
