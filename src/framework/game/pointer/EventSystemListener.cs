/*
 * Maps each kind of pointer event to a handler component and keeps the callbacks on that
 * component. Adding a callback creates the handler on first use, and later callbacks of the same
 * kind share it. Removing a callback leaves the component in place, while ClearCallback destroys
 * it.
 */
using OrvoFramework.Extend;

namespace OrvoFramework.Game;

/// <summary>Binds callbacks to pointer events of an object, by a handler component per kind of event.</summary>
public static class EventSystemListener
{
    /// <summary>
    /// Indexed by the numeric value of EventSystemType, so the order must match the enum: BeginDrag
    /// is 6 and picks the entry at index 6. A new enum value needs its entry at the same place.
    /// </summary>
    private static readonly Type[] EventHandlerList =
    [
        typeof(EventSystemPointerClickHandler),
        typeof(EventSystemPointerDownHandler),
        typeof(EventSystemPointerUpHandler),
        typeof(EventSystemPointerEnterHandler),
        typeof(EventSystemPointerExitHandler),
        typeof(EventSystemDragHandler),
        typeof(EventSystemBeginDragHandler),
        typeof(EventSystemEndDragHandler),
        typeof(EventSystemCancelHandler),
        typeof(EventSystemPointerClickHandlerAnim),
        typeof(EventSystemPointerClickHandlerTap),
    ];

    /// <summary>
    /// Bounds the loop in ClearCallback, which relies on the enum values running from 0 without
    /// gaps.
    /// </summary>
    public static readonly int EventTypeCount = EnumEx.Count<EventSystemType>();

    public static void AddCallback(SceneObject master, EventSystemType type, Action<EventSystemData>? callback) =>
        GetOrAddHandler(master, type).AddCallback(callback);

    public static void AddCallback(SceneObject master, EventSystemType type, Action? callback) =>
        GetOrAddHandler(master, type).AddCallback(callback);

    /// <summary>
    /// Null drops all callbacks that take data but leaves those without, as the handler keeps the
    /// two in separate fields.
    /// </summary>
    public static void RemoveCallback(SceneObject master, EventSystemType type, Action<EventSystemData>? callback) =>
        GetOrAddHandler(master, type).RemoveCallback(callback);

    public static void RemoveCallback(SceneObject master, EventSystemType type, Action? callback) =>
        GetOrAddHandler(master, type).RemoveCallback(callback);

    public static void ClearCallback(SceneObject master, EventSystemType type)
    {
        if (GetHandler(master, type) is not { } handler)
            return;
        handler.Dispose();
        handler.DestroyNow();
    }

    public static void ClearCallback(SceneObject master)
    {
        // Stops early once the object has no handler left.
        for (var i = 0; i < EventTypeCount && master.Get<EventSystemBaseHandler>() is not null; i++)
            ClearCallback(master, (EventSystemType)i);
    }

    internal static EventSystemBaseHandler? GetHandler(SceneObject master, EventSystemType type) =>
        (EventSystemBaseHandler?)master.Get(EventHandlerList[(int)type]);

    private static EventSystemBaseHandler GetOrAddHandler(SceneObject master, EventSystemType type)
    {
        if (GetHandler(master, type) is { } present)
            return present;
        var handler = (EventSystemBaseHandler)Activator.CreateInstance(EventHandlerList[(int)type])!;
        master.Add(handler);
        return handler;
    }
}
