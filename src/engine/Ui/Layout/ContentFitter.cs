/*
 * Sets the rectangle of its object to the size of the content, for each axis that is switched on.
 * Layout calls Fit for the width before the height, and for children before their parents. The
 * other members register the fitter with the object's LayoutNode or tell that node that something
 * changed.
 */
namespace Tolvan.Engine;

/// <summary>Gives its object the size that the group, text or picture on it asks for.</summary>
public sealed class ContentFitter : Component, IPlacementListener
{
    private bool _width = true;
    private bool _height = true;

    public bool FitWidth
    {
        get => _width;
        set
        {
            _width = value;
            Object?.Layout?.MarkStale();
        }
    }

    public bool FitHeight
    {
        get => _height;
        set
        {
            _height = value;
            Object?.Layout?.MarkStale();
        }
    }

    public void OnPlacementChanged() => Object.Layout?.NoteMove();

    internal void Fit(int axis)
    {
        // Without a content size the rectangle stays as it is.
        if (!(axis == 0 ? _width : _height) || LayoutNode.ContentSize(Object, axis) is not { } wanted)
            return;
        var rect = Object.AddRect();
        var size = rect.Size;
        size[axis] = wanted;
        rect.Size = size;
    }

    protected override void OnCreate() => LayoutNode.Of(Object).Fitter = this;

    protected override void OnEnable() => Object.Layout?.MarkStale();

    protected override void OnDestroy() => LayoutNode.Of(Object).Fitter = null;
}
