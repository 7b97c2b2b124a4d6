using OrvoFramework.Game;
using OrvoGame.Player;
using OrvoGame.UI;
using OrvoGame.UI.Guide;
using OrvoGame.World;
using OrvoGame.World.Element;
using Tolvan.Play.Habits;

namespace Tolvan.Play;

/// <summary>What the screen shows a <see cref="Pupil"/>.</summary>
public static class Sight
{
    /// <summary>A curtain, or the cheers for a worker of the highest level.</summary>
    public static bool IsBlocked => Curtain.IsSeen || !Host.Input.IsEnabled;

    /// <summary>A talk, a mask or a hand over a button.</summary>
    public static bool IsLed =>
        Shown<TalkUI>() is not null || Pointer is not null || Shown<RayCastMaskUI>() is not null;

    public static GuidePointerUI? Pointer => UIManager.FindAllUI<GuideMaskUI>()
        .Concat<GuidePointerUI>(UIManager.FindAllUI<GuideHandUI>())
        .LastOrDefault(static pointer => pointer.IsPointing);

    public static BaseUI? Window => UIManager.FindNotPermanentUi() switch
    {
        null or GuidePointerUI or RayCastMaskUI or ToastBigUI => Shown<GuideNewNpcShowUI>(),
        var top => top,
    };

    public static bool HasWindow => Window is not null;

    public static bool IsDisturbed => IsBlocked || IsLed || HasWindow;

    /// <summary>A world is shown, and nothing lies over it.</summary>
    public static bool IsMapFree => WorldManager.GetWorld() is not null && !IsDisturbed;

    /// <summary>Over something on the map.</summary>
    public static bool HasHand => Shown<GuideHandSceneUI>() is not null;

    /// <summary>What that hand hangs on.</summary>
    public static SceneObject? HandedThing =>
        Shown<GuideHandSceneUI>()?.UITransform.Parent is { } thing ? thing.Find("ball") ?? thing : null;

    public static bool HasWayHome => Bar("NavCamp") is not null;

    public static T? Shown<T>()
        where T : BaseUI => UIManager.FindAllUI<T>().Find(static ui => !ui.IsClosed && ui.UITransform.IsActive);

    /// <summary>The hand that shows a drag, and the thing that it hangs on.</summary>
    public static (ElementMainEntity Thing, DragHint Hint)? FindDragHint()
    {
        foreach (var thing in Stage.Things)
            for (var i = 0; i < thing.GetTransform().ChildCount; i++)
                if (thing.GetTransform().Child(i) is { IsActive: true } effect && effect.Get<DragHint>() is { } hint)
                    return (thing, hint);
        return null;
    }

    /// <summary>Null while it is hidden.</summary>
    public static SceneObject? Bar(string path) => Child(UIManager.FindUI<NavigationUI>(), path);

    public static SceneObject? Child(BaseUI? window, string path) =>
        window?.FindChild(path) is { IsActive: true } item ? item : null;

    /// <summary>For the message of a test that fails, so with a look behind the screen.</summary>
    public static string Describe()
    {
        var lessons = PlayerManager.GetGuideData().GuideMap;
        var windows = Widgets.Shown().Select(static item => item.Name.Split('<'))
            .Where(static name => name.Length > 1);
        var steps = lessons.Where(static at => at.Value > 0).Select(static at => $"{at.Key}{at.Value}");
        var done = lessons.Where(static at => at.Value < 0).Select(static at => at.Key);
        return $"steps: {string.Join(' ', steps)}; groups done: {string.Join(' ', done)}\n"
            + $"windows: {string.Join(' ', windows.Select(static name => name[0]).Distinct())}\n"
            + $"buttons: {string.Join(' ', Widgets.ButtonsInReach().Select(static button => button.Name))}\n"
            + (WorldManager.GetWorld() is null ? "" : Situation.Describe());
    }
}
