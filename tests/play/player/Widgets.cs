namespace Tolvan.Play;

/// <summary>What the player sees of the windows. A path begins with a window's layout or any object's name.</summary>
public static class Widgets
{
    /// <summary>The newest that is shown, like "QuitUI/Dialog/CloseButton".</summary>
    public static SceneObject? Find(string path)
    {
        var steps = path.Split('/', 2);
        return Shown()
            .Where(item => IsCalled(item, steps[0]))
            .Select(item => steps.Length == 1 ? item : item.Find(steps[1]))
            .LastOrDefault(static item => item is { IsActive: true });
    }

    public static SceneObject Get(string path) => Find(path) ?? throw new PlayException($"{path} isn't shown.");

    public static bool IsShown(string path) => Find(path) is not null;

    /// <summary>Where a tap would reach it now.</summary>
    public static Vector2? FindFree(string? path) => path is not null
        && Find(path) is { } item && Hands.PlaceOf(item) is var place && TestPlayer.Takes(item, place)
        && Vector2.Abs(place / Hands.ScreenMiddle - Vector2.One) is { X: < 1, Y: < 1 }
            ? place
            : null;

    public static string Text(string path) =>
        Get(path).Get<Label>()?.Text ?? throw new PlayException($"{path} is no label.");

    public static string PathOf(SceneObject? item) => item?.Path ?? "";

    /// <summary>Every active object, in the order of the tree.</summary>
    public static IEnumerable<SceneObject> Shown() => Host.Scene.Top.SelectMany(Below);

    /// <summary>It and what is shown in it.</summary>
    public static IEnumerable<SceneObject> Below(SceneObject item)
    {
        var shown = new List<SceneObject>();
        Add(item);
        return shown;

        void Add(SceneObject next)
        {
            if (!next.IsActive)
                return;
            shown.Add(next);
            for (var i = 0; i < next.ChildCount; i++)
                Add(next.Child(i));
        }
    }

    /// <summary>All that a click on its middle would reach, other than the things of the map.</summary>
    public static List<SceneObject> ButtonsInReach() =>
        [.. Shown().Where(static item => item.Rect is not null && IsHeard(item) && IsInReach(item))];

    /// <summary>Buttons that nobody listens to, and that so keep the clicks from a card around them.</summary>
    public static IEnumerable<SceneObject> MuteButtons() => Shown().Where(static item =>
        item.Get<Button>() is not null && !IsHeard(item) && LiesOnACard(item) && IsInReach(item));

    private static bool IsInReach(SceneObject item) =>
        Host.Input.Hit(Hands.PlaceOf(item)) is { } hit && (hit == item || hit.IsBelow(item));

    private static bool IsHeard(SceneObject item) =>
        item.Components.Any(static part => part is IPointerClick and not Button { HasListeners: false });

    private static bool LiesOnACard(SceneObject item) =>
        item.Parent is { } parent && (IsHeard(parent) || LiesOnACard(parent));

    private static bool IsCalled(SceneObject item, string name) =>
        item.Name == name || string.Equals(item.Template?.Name, name, StringComparison.OrdinalIgnoreCase);
}
