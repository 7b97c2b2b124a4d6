/*
 * Finds or adds components on scene objects, and sets the sorting order and layer of whole
 * subtrees. Methods that accept a missing object answer with null, zero or no action. The sorting
 * methods collect their targets through GetAll first and then change them.
 */
namespace OrvoFramework.Helper;

public static class EngineHelper
{
    /// <summary>On the object or the nearest one upward.</summary>
    public static T? GetComponentUpper<T>(SceneObject? parent)
        where T : class => parent.Exists() ? parent.GetUpward<T>() : null;

    public static T? GetOrAddComponent<T>(SceneObject? master)
        where T : Component, new() => master.Exists() ? master.GetOrAdd<T>() : null;

    public static T? GetOrAddComponentSafe<T>(SceneObject? master)
        where T : Component, new() => GetOrAddComponent<T>(master);

    /// <summary>Of the nearest canvas when it sorts by itself, else of the nearest renderer.</summary>
    public static int GetSortingOrderUpper(SceneObject? parent) =>
        GetComponentUpper<Canvas>(parent) is { OverridesSorting: true } canvas
            ? canvas.SortingOrder
            : GetComponentUpper<Renderer>(parent)?.SortingOrder ?? 0;

    /// <summary>Lifts everything switched on in and below the object.</summary>
    public static void AddSortingOrder(SceneObject? parent, int order)
    {
        // Adding the same amount keeps the order among the parts. The lift adds up when called
        // again.
        foreach (var renderer in GetAll<Renderer>(parent))
            renderer.SortingOrder += order;
        foreach (var canvas in GetAll<Canvas>(parent))
            canvas.SortingOrder += order;
    }

    public static void ChangeSortingOrder(SceneObject parent, int order)
    {
        // The renderers all get the same value, so differences between them are lost. Canvases are
        // left alone.
        foreach (var renderer in GetAll<Renderer>(parent))
            renderer.SortingOrder = order;
    }

    public static void ChangeLayer(SceneObject parent, int layer)
    {
        // The object itself changes even when it is switched off, but a child that is switched off
        // keeps its layer, and so does what lies below it.
        parent.Layer = layer;
        foreach (var child in parent)
            if (child.ActiveSelf)
                ChangeLayer(child, layer);
    }

    private static List<T> GetAll<T>(SceneObject? parent)
        where T : class
    {
        var found = new List<T>();
        // A missing object leaves the list empty, so the callers' loops do nothing.
        if (parent.Exists())
            parent.GetAll(found);
        return found;
    }
}
