namespace Tolvan.Engine;

/// <summary>
/// The rectangle of a widget, held by anchors in its parent's rectangle. Its local origin is the pivot.
/// Without a rectangle above, the size delta is the size.
/// </summary>
public sealed class RectPlacement
{
    private static readonly Vector2 Middle = new(0.5f, 0.5f);

    private readonly SceneObject _object;
    private Vector2 _anchorMin = Middle;
    private Vector2 _anchorMax = Middle;
    private Vector2 _pivot = Middle;
    private Vector2 _anchoredPosition;
    private Vector2 _sizeDelta;
    private Vector2 _size;
    private bool _isFree;

    internal RectPlacement(SceneObject owner) => _object = owner;

    public SceneObject Object => _object;

    public Vector2 AnchorMin
    {
        get => _anchorMin;
        set => Set(ref _anchorMin, value);
    }

    public Vector2 AnchorMax
    {
        get => _anchorMax;
        set => Set(ref _anchorMax, value);
    }

    public Vector2 Pivot
    {
        get => _pivot;
        set => Set(ref _pivot, value);
    }

    /// <summary>From the anchors' reference point to the pivot.</summary>
    public Vector2 AnchoredPosition
    {
        get => _anchoredPosition;
        set
        {
            if (_anchoredPosition == value)
                return;
            _anchoredPosition = value;
            _object.InvalidatePlacement();
        }
    }

    /// <summary>How much larger the rectangle is than the area between its anchors.</summary>
    public Vector2 SizeDelta
    {
        get => _sizeDelta;
        set => Set(ref _sizeDelta, value);
    }

    /// <summary>Layout groups leave it where it is.</summary>
    public bool IsFree
    {
        get => _isFree;
        set
        {
            _isFree = value;
            _object.ParentOrRoot?.Layout?.MarkStale();
        }
    }

    /// <summary>From the lower left anchor to the lower left corner.</summary>
    public Vector2 OffsetMin
    {
        get => _anchoredPosition - _sizeDelta * _pivot;
        set
        {
            var change = value - OffsetMin;
            SizeDelta -= change;
            AnchoredPosition += change * (Vector2.One - _pivot);
        }
    }

    /// <summary>From the upper right anchor to the upper right corner.</summary>
    public Vector2 OffsetMax
    {
        get => _anchoredPosition + _sizeDelta * (Vector2.One - _pivot);
        set
        {
            var change = value - OffsetMax;
            SizeDelta += change;
            AnchoredPosition += change * _pivot;
        }
    }

    /// <summary>Right at any moment, also before the first drawing.</summary>
    public Vector2 Size
    {
        get
        {
            _ = _object.FrameMatrix;
            return _size;
        }
        set => SizeDelta += value - Size;
    }

    /// <summary>The rectangle in its own object's space.</summary>
    public Rect Bounds
    {
        get
        {
            var size = Size;
            return new Rect(-_pivot.X * size.X, -_pivot.Y * size.Y, size.X, size.Y);
        }
    }

    /// <summary>Fills the parent's rectangle, less the margins.</summary>
    public void Stretch(float left = 0, float top = 0, float right = 0, float bottom = 0)
    {
        AnchorMin = Vector2.Zero;
        AnchorMax = Vector2.One;
        OffsetMin = new Vector2(left, bottom);
        OffsetMax = new Vector2(-right, -top);
    }

    /// <summary>Works out the size and returns the pivot's place in the parent's space.</summary>
    internal Vector2 Resolve(RectPlacement? parent)
    {
        if (parent is null)
        {
            _size = _sizeDelta;
            return _anchoredPosition;
        }

        var area = parent.Bounds;
        _size = (_anchorMax - _anchorMin) * area.Size + _sizeDelta;
        return area.Min + area.Size * (_anchorMin + (_anchorMax - _anchorMin) * _pivot) + _anchoredPosition;
    }

    private void Set(ref Vector2 field, Vector2 value)
    {
        if (field == value)
            return;
        field = value;
        _object.InvalidatePlacement();
        if (_object.IsMovingFrame)
            _object.InvalidateChildren();
        _object.ParentOrRoot?.Layout?.MarkStale();
    }
}
