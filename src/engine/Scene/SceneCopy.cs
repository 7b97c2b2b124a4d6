/*
 * Copies a tree in passes whose order matters. Build first makes all objects and bare components
 * and notes each original with its counterpart; only then are property values copied, since a
 * component may refer to one that comes later in the tree. Clip players then get the same map, and
 * the components are created last, when their values are in place. The map is filled once and
 * never cleared, so each copy needs a new instance.
 */
using System.Reflection;

namespace Tolvan.Engine;

/// <summary>Makes an object once more as it is: its place, its components' public values, and all below it.</summary>
internal sealed class SceneCopy
{
    /// <summary>
    /// Shared by all copies, so each component type is searched by reflection only once.
    /// </summary>
    private static readonly Dictionary<Type, PropertyInfo[]> Settable = [];

    /// <summary>Objects, rectangles and components of the original tree with those that stand for them.</summary>
    private readonly Dictionary<object, object> _counterparts = [];

    public SceneObject Create(SceneObject original)
    {
        var copy = Build(original, null);
        foreach (var (from, to) in _counterparts)
            if (from is Component)
                CopyValues(from, to);
        foreach (var item in _counterparts.Keys)
            (item as ClipPlayer)?.PlaceCopies(_counterparts);
        copy.CreateComponents();
        return copy;
    }

    private SceneObject Build(SceneObject original, SceneObject? parent)
    {
        var copy = new SceneObject(original.Name, parent) { Layer = original.Layer, Template = original.Template };
        copy.SetActive(original.ActiveSelf);
        _counterparts.Add(original, copy);
        Place(copy, original);
        foreach (var component in original.Components)
        {
            // Needs a constructor without parameters; the values follow in CopyValues.
            var twin = (Component)Activator.CreateInstance(component.GetType())!;
            copy.Attach(twin);
            _counterparts.Add(component, twin);
        }

        // A child that waits for its destruction is left out, and has no counterpart.
        foreach (var child in original)
            if (!child.IsDoomed)
                Build(child, copy);
        return copy;
    }

    private void Place(SceneObject copy, SceneObject original)
    {
        if (original.Rect is { } from)
        {
            var to = copy.AddRect();
            _counterparts.Add(from, to);
            (to.AnchorMin, to.AnchorMax, to.Pivot) = (from.AnchorMin, from.AnchorMax, from.Pivot);
            (to.AnchoredPosition, to.SizeDelta, to.IsFree) = (from.AnchoredPosition, from.SizeDelta, from.IsFree);
            copy.Depth = original.Depth;
        }
        else
            copy.LocalPosition = original.LocalPosition;
        (copy.LocalAngle, copy.LocalScale) = (original.LocalAngle, original.LocalScale);
    }

    private void CopyValues(object from, object to)
    {
        var type = from.GetType();
        if (!Settable.TryGetValue(type, out var properties))
            Settable[type] = properties =
            [
                .. type.GetProperties(BindingFlags.Public | BindingFlags.Instance).Where(static property =>
                    property is { GetMethod.IsPublic: true, SetMethod.IsPublic: true }
                    && property.GetIndexParameters().Length == 0),
            ];
        // A reference into the copied tree is turned to the counterpart, any other value is passed
        // on as it is: a list is shared, and its elements aren't looked up. Null is skipped, so
        // the new component keeps what its constructor has set.
        foreach (var property in properties)
            if (property.GetValue(from) is { } value)
                property.SetValue(to, _counterparts.GetValueOrDefault(value, value));
    }
}
