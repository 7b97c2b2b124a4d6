/*
 * Puts an existence check in front of EventSystemListener, which holds the callbacks. The variants
 * for a child look the path up and hand the result to the variant for an object, where a missing
 * one is dropped. Callbacks come with or without event data, and the kind is a click unless
 * another is given.
 */
using OrvoFramework.Game;

namespace OrvoFramework.Helper;

/// <summary>
/// Binds pointer events of an object or of a child at a path. What is missing is passed over. For things of the map;
/// windows use <see cref="UIHelper"/>, whose buttons play their feedback first.
/// </summary>
public static class EventHelper
{
    /// <summary>
    /// Only the object is checked here. A null callback is passed on as it is.
    /// </summary>
    public static void AddEvent(
        SceneObject? obj, Action<EventSystemData>? callback, EventSystemType type = EventSystemType.Click)
    {
        if (obj.Exists())
            EventSystemListener.AddCallback(obj, type, callback);
    }

    public static void AddEvent(SceneObject? obj, Action? callback, EventSystemType type = EventSystemType.Click)
    {
        if (obj.Exists())
            EventSystemListener.AddCallback(obj, type, callback);
    }

    /// <summary>
    /// The kind must be the one used for binding: leaving it out removes from the clicks, not from
    /// where the callback was added.
    /// </summary>
    public static void RemoveEvent(
        SceneObject? obj, Action<EventSystemData>? callback, EventSystemType type = EventSystemType.Click)
    {
        if (obj.Exists())
            EventSystemListener.RemoveCallback(obj, type, callback);
    }

    public static void RemoveEvent(SceneObject? obj, Action? callback, EventSystemType type = EventSystemType.Click)
    {
        if (obj.Exists())
            EventSystemListener.RemoveCallback(obj, type, callback);
    }

    /// <summary>All callbacks of the kind.</summary>
    public static void RemoveEvent(SceneObject? obj,
        EventSystemType type = EventSystemType.Click) =>
        ClearEvent(obj, type);

    /// <summary>
    /// RemoveEvent without a callback ends up here, so leaving the callback out clears the whole
    /// kind instead of one binding.
    /// </summary>
    public static void ClearEvent(SceneObject? obj, EventSystemType type)
    {
        if (obj.Exists())
            EventSystemListener.ClearCallback(obj, type);
    }

    /// <summary>
    /// The path is looked up once, at the call. A child that appears later under the same path
    /// isn't bound.
    /// </summary>
    public static void AddEventToChild(
        SceneObject? parent, string childPath, Action<EventSystemData>? callback,
        EventSystemType type = EventSystemType.Click) =>
        AddEvent(Find(parent, childPath), callback, type);

    public static void AddEventToChild(
        SceneObject? parent, string childPath, Action? callback, EventSystemType type = EventSystemType.Click) =>
        AddEvent(Find(parent, childPath), callback, type);

    /// <summary>
    /// The path is looked up anew, so it must still lead to the child that was bound. After a
    /// renaming or replacement the old child keeps its callback.
    /// </summary>
    public static void RemoveEventFromChild(
        SceneObject? parent, string childPath, Action<EventSystemData>? callback,
        EventSystemType type = EventSystemType.Click) =>
        RemoveEvent(Find(parent, childPath), callback, type);

    public static void RemoveEventFromChild(
        SceneObject? parent, string childPath, Action? callback, EventSystemType type = EventSystemType.Click) =>
        RemoveEvent(Find(parent, childPath), callback, type);

    /// <summary>
    /// The kind has no default here and must be named.
    /// </summary>
    public static void ClearEventFromChild(SceneObject? parent, string childPath, EventSystemType type) =>
        ClearEvent(Find(parent, childPath), type);

    public static void RemoveAllEvent(SceneObject? parent, bool recursively)
    {
        if (!parent.Exists())
            return;
        // Without a kind, this clears the object's callbacks as a whole. It comes before the check
        // for recursion, so the object itself is cleared either way.
        EventSystemListener.ClearCallback(parent);
        if (!recursively)
            return;
        foreach (var child in parent)
            RemoveAllEvent(child, true);
    }

    /// <summary>
    /// A missing parent gives null, which the callers can pass on unchecked.
    /// </summary>
    private static SceneObject? Find(SceneObject? parent, string childPath) =>
        parent.Exists() ? parent.Find(childPath) : null;
}
