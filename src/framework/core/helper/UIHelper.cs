/*
 * Finds, binds, shows, tints and places the widgets of a window. Most methods come in pairs: the
 * one with a path looks the child up through FindChild and calls the one that takes the object.
 * Callbacks without event data go through ClickBindings when there is a button, the others
 * straight to EventHelper, and removal has to look in both places. Methods that go down a tree
 * handle the object first and then call themselves for its children. Sprites and screen positions
 * are left to SpriteHelper and the host's camera.
 */
using OrvoFramework.Game;

namespace OrvoFramework.Helper;

/// <summary>
/// The widgets of a window by their paths, such as "Dialog/CloseButton". What is missing is passed over in silence.
/// </summary>
public static class UIHelper
{
    /// <summary>
    /// One material serves all grey widgets, so greying makes no new one.
    /// </summary>
    private static readonly Material _grayMaterial = new("Orvo/GrayUI", Shading.Gray);

    public static SceneObject? FindChild(SceneObject? parent, string childPath) =>
        parent.Exists() ? parent.Find(childPath) : null;

    /// <summary>
    /// Null stands for a missing parent, child or component alike. The caller can't tell which.
    /// </summary>
    public static T? GetComponent<T>(SceneObject? parent, string childPath)
        where T : class => FindChild(parent, childPath)?.Get<T>();

    public static Component? GetComponent(SceneObject? parent, string childPath, Type cType) =>
        FindChild(parent, childPath)?.Get(cType);

    public static Component? GetComponent(SceneObject? parent, string childPath, string cType) =>
        FindChild(parent, childPath)?.Get(cType);

    /// <summary>
    /// Callbacks that take event data bypass ClickBindings, so on a button they don't wait for its
    /// feedback.
    /// </summary>
    public static void AddEvent(
        SceneObject? obj, Action<EventSystemData> callback, EventSystemType type = EventSystemType.Click) =>
        EventHelper.AddEvent(obj, callback, type);

    /// <summary>A click on a button calls back a moment later, when its feedback has played.</summary>
    public static void AddEvent(SceneObject? obj, Action callback, EventSystemType type = EventSystemType.Click)
    {
        // FindButton is asked for this kind of event. When it finds nothing, the callback is bound
        // directly and runs without the delay.
        if (obj.Exists() && ClickBinding.FindButton(obj, type) is not null)
            ClickBindings.Add(obj, type, callback);
        else
            EventHelper.AddEvent(obj, callback, type);
    }

    /// <summary>The sound plays at the click.</summary>
    public static void AddClickEvent(
        SceneObject? obj, Action callback, AssetUri? audioUri, EventSystemType type = EventSystemType.Click)
    {
        // Unlike AddEvent, this goes through ClickBindings even without a button, because the
        // binding carries the sound.
        if (obj.Exists())
            ClickBindings.Add(obj, type, callback, audioUri);
    }

    public static void RemoveEvent(
        SceneObject? obj, Action<EventSystemData> callback, EventSystemType type = EventSystemType.Click) =>
        EventHelper.RemoveEvent(obj, callback, type);

    /// <summary>Undoes one binding, whichever way it was made.</summary>
    public static void RemoveEvent(SceneObject? obj, Action callback, EventSystemType type = EventSystemType.Click)
    {
        // ClickBindings is asked first, and the plain handler only when nothing was found there. A
        // callback bound in both ways therefore takes two calls to remove.
        if (obj.Exists() && !ClickBindings.Remove(obj, type, callback))
            EventSystemListener.GetHandler(obj, type)?.RemoveCallback(callback);
    }

    public static void AddEventToChild(
        SceneObject? parent, string childPath, Action<EventSystemData> callback,
        EventSystemType type = EventSystemType.Click) =>
        AddEvent(FindChild(parent, childPath), callback, type);

    public static void AddEventToChild(
        SceneObject? parent, string childPath, Action callback, EventSystemType type = EventSystemType.Click) =>
        AddEvent(FindChild(parent, childPath), callback, type);

    /// <summary>Calls back at once, also on a button.</summary>
    public static void AddClickEventToChild(
        SceneObject? parent, string childPath, Action<EventSystemData> callback, AssetUri? audioUri,
        EventSystemType type = EventSystemType.Click) =>
        AddEvent(
            FindChild(parent, childPath),
            data =>
            {
                // What gets bound is this wrapper and not the callback itself, so the callback
                // alone doesn't identify the binding.
                ClickBinding.PlaySound(audioUri);
                callback(data);
            },
            type);

    public static void AddClickEventToChild(
        SceneObject? parent, string childPath, Action callback, AssetUri? audioUri,
        EventSystemType type = EventSystemType.Click) =>
        AddClickEvent(FindChild(parent, childPath), callback, audioUri, type);

    public static void RemoveEventFromChild(
        SceneObject? parent, string childPath, Action<EventSystemData> callback,
        EventSystemType type = EventSystemType.Click) =>
        RemoveEvent(FindChild(parent, childPath), callback, type);

    /// <summary>
    /// The path is looked up again, so it must still lead to the child that was bound.
    /// </summary>
    public static void RemoveEventFromChild(
        SceneObject? parent, string childPath, Action callback, EventSystemType type = EventSystemType.Click) =>
        RemoveEvent(FindChild(parent, childPath), callback, type);

    /// <summary>Only a button's listeners from its layout stay.</summary>
    public static void RemoveAllEvent(SceneObject? parent, bool recursively)
    {
        if (!parent.Exists())
            return;
        // The object is cleared before the check for recursion, so without recursion its children
        // keep their bindings.
        ClickBindings.Clear(parent);
        if (!recursively)
            return;
        foreach (var child in parent)
            RemoveAllEvent(child, true);
    }

    public static void SetActive(SceneObject? parent, string childPath, bool value) =>
        SetActive(FindChild(parent, childPath), value);

    public static void SetActive(SceneObject? transform, bool value)
    {
        if (transform.Exists())
            transform.SetActive(value);
    }

    /// <summary>The child's own flag, whatever its parents are.</summary>
    public static bool IsActive(SceneObject? parent, string childPath) =>
        FindChild(parent, childPath) is { ActiveSelf: true };

    public static void EnableTouched(SceneObject? target, bool value)
    {
        // Only a graphic on the object itself is changed. Children keep their own setting, and an
        // object without a graphic is passed over.
        if (target.Exists() && target.Get<Graphic>() is { } graphic)
            graphic.IsHitTarget = value;
    }

    public static void EnableTouched(SceneObject? parent, string childPath, bool value) =>
        EnableTouched(FindChild(parent, childPath), value);

    /// <summary>They go at the end of the frame.</summary>
    public static void RemoveAllChildren(SceneObject? parent, bool recursively)
    {
        if (!parent.Exists())
            return;
        // Deleted children stay in place until the end of the frame, so the loop can go over them,
        // and code that runs later in the same frame still finds them.
        foreach (var child in parent)
        {
            // What lies deeper is handed over for deletion before the child that holds it.
            if (recursively)
                RemoveAllChildren(child, true);
            AssetManager.DeleteAsset(child);
        }
    }

    public static void HideAllChildren(SceneObject? parent)
    {
        if (!parent.Exists())
            return;
        // Only the direct children are switched off. The parent keeps its own flag.
        foreach (var child in parent)
            child.SetActive(false);
    }

    public static void EnableGray(Graphic? master, bool enabled)
    {
        // Switching grey off clears the material. One that was set before the greying doesn't come
        // back.
        if (master.Exists())
            master.Material = enabled ? _grayMaterial : null;
    }

    public static void EnableGray(SceneObject? parent, bool enabled, bool recursively)
    {
        if (!parent.Exists())
            return;
        // An object without a graphic is passed over, but the descent goes on below it, unlike in
        // ChangeColor.
        EnableGray(parent.Get<Graphic>(), enabled);
        if (!recursively)
            return;
        foreach (var child in parent)
            EnableGray(child, enabled, true);
    }

    /// <summary>An object without a graphic ends the descent.</summary>
    public static void ChangeColor(SceneObject? parent, Color newColor, bool recursively)
    {
        if (!parent.Exists() || parent.Get<Graphic>() is not { } graphic)
            return;
        graphic.Color = newColor;
        if (!recursively)
            return;
        foreach (var child in parent)
            ChangeColor(child, newColor, true);
    }

    /// <summary>Lets the object and what lies below it be drawn and hit in an order of their own.</summary>
    public static void AddCanvasLayer(SceneObject? master, int order)
    {
        if (!master.Exists())
            return;
        // An existing canvas is reused, so a second call only changes the order.
        var canvas = master.GetOrAdd<Canvas>();
        // EngineHelper.GetSortingOrderUpper reads a canvas's order only when this is set, and
        // otherwise falls back to a renderer.
        canvas.OverridesSorting = true;
        canvas.SortingOrder = order;
        master.GetOrAdd<RayCaster>();
    }

    /// <summary>When the sprite arrives; of several, the last to arrive stays.</summary>
    public static void ReplaceSprite(Image? master, bool isNativeSize, AssetUri? uri)
    {
        // Load checks the image again when the sprite arrives, so one destroyed meanwhile isn't
        // touched. After a failed load the old sprite stays.
        if (master.Exists() && uri is not null)
            SpriteHelper.Load(uri, master, sprite =>
            {
                master.Sprite = sprite;
                // This must follow the assignment, so that the size is taken from the new sprite.
                if (isNativeSize)
                    master.SetNativeSize();
            });
    }

    /// <summary>
    /// Zero for a missing parent looks the same as a real hit on the origin. With a parent, the
    /// host must have a camera.
    /// </summary>
    public static Vector2 ScreenPosToCanvasPos(RectPlacement? parent, Vector2 screenPos) =>
        parent is null ? Vector2.Zero : Host.Camera!.ScreenToLocal(screenPos, parent.Object);

    public static Vector2 ScreenPosToCanvasPos(SceneObject? parent, Vector2 screenPos) =>
        ScreenPosToCanvasPos(parent?.Rect, screenPos);

    public static Vector2 WorldPosToScreenPos(Vector3 worldPos) => SpriteHelper.WorldToScreenPos(worldPos);

    /// <summary>
    /// The way goes from world to screen and from there to the canvas. The first step runs before
    /// the parent is checked, so a camera is needed even when the parent is null.
    /// </summary>
    public static Vector2 WorldPosToCanvasPos(RectPlacement? parent, Vector3 worldPos) =>
        ScreenPosToCanvasPos(parent, WorldPosToScreenPos(worldPos));

    /// <summary>
    /// A missing object has no placement, so it ends as zero too.
    /// </summary>
    public static Vector2 WorldPosToCanvasPos(SceneObject? parent, Vector3 worldPos) =>
        WorldPosToCanvasPos(parent?.Rect, worldPos);
}
