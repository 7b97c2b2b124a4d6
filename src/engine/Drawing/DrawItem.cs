namespace Tolvan.Engine;

/// <summary>A drawable's place in the drawing order, and how it shows there.</summary>
public sealed class DrawItem
{
    internal const int Look = 1;
    internal const int Place = 2;

    /// <summary>Canvas, fades, masks, or its place in the tree.</summary>
    internal const int Scope = 4;

    internal const int Lit = 8;

    internal const int Everything = Look | Place | Scope | Lit;

    private Rect _rectWhenBuilt;
    private bool _isOffCanvas;

    internal DrawItem(Drawable drawable) => Drawable = drawable;

    public Drawable Drawable { get; }

    /// <summary>The canvas that a widget is drawn with; null for what is sorted by itself.</summary>
    public Canvas? Canvas { get; private set; }

    public int SortingOrder => Canvas?.SortingOrder ?? (Drawable as Renderer)?.SortingOrder ?? 0;

    /// <summary>Nearer is smaller; everything below the root canvas is nearest of all.</summary>
    public float Depth { get; private set; }

    /// <summary>With the fades of everything above.</summary>
    public Color Color => Drawable.Color with { A = Drawable.Color.A * Fade };

    public Material? Material => Drawable.Material;

    /// <summary>In the world, cut by the masks above.</summary>
    public Rect Area
    {
        get
        {
            var area = LocalBounds.Transform(Drawable.Object.WorldMatrix);
            foreach (var mask in MasksAbove)
                area = area.Intersect(mask.Object.AddRect().Bounds.Transform(mask.Object.WorldMatrix));
            return area;
        }
    }

    internal int Changes { get; set; }

    /// <summary>Switched on; else it only waits to be used again.</summary>
    internal bool IsPresent { get; set; }

    internal ulong Key { get; private set; }

    /// <summary>The moving frame it hangs on; its vertices are kept in that frame's space.</summary>
    internal SceneObject? Frame { get; private set; }

    internal Matrix3x2 ToFrame { get; private set; }

    internal Geometry Geometry { get; } = new();

    internal Rect LocalBounds { get; private set; }

    internal Rect Bounds { get; private set; }

    internal float Fade { get; private set; } = 1;

    /// <summary>0..1, the strongest of everything above.</summary>
    internal float Light { get; private set; }

    /// <summary>Widgets stay in the list when they have no picture: they may take presses.</summary>
    internal bool IsHidden => _isOffCanvas || (Geometry.Count == 0 && Canvas is null);

    internal bool IsMasked { get; private set; }

    internal OrderState Order;
    internal GridSlot Slot;
    internal MeshSlot Mesh;

    internal MaskWalk MasksAbove => new(IsMasked ? Drawable.Object : null);

    /// <summary>
    /// Whether a point of the world lies on the widget and in all masks above. A text is as large as its letters; any
    /// other widget fills its rectangle, whatever it draws.
    /// </summary>
    public bool Contains(Vector2 point)
    {
        var area = Drawable is Label ? Geometry.Bounds : Drawable.Object.AddRect().Bounds;
        if (!Contains(Drawable.Object, area, point))
            return false;
        foreach (var mask in MasksAbove)
            if (!Contains(mask.Object, mask.Object.AddRect().Bounds, point))
                return false;
        return true;
    }

    internal void Update()
    {
        var changes = Changes;
        Changes = 0;
        var owner = Drawable.Object;
        if ((changes & Scope) != 0)
            ReadScopes(owner);
        if ((changes & (Scope | Lit)) != 0)
            ReadLight(owner);
        if ((changes & Place) != 0)
        {
            Frame = owner.IsMovingFrame ? owner : owner.Frame;
            ToFrame = Frame == owner ? Matrix3x2.Identity : owner.FrameMatrix;
            Depth = Frame is not null ? float.NegativeInfinity : (Canvas?.Object ?? owner).WorldDepth;
            Key = DrawOrder.KeyOf(SortingOrder, Depth);
            if (owner.Rect is { } rect && rect.Bounds != _rectWhenBuilt)
            {
                _rectWhenBuilt = rect.Bounds;
                changes |= Look;
            }
        }

        if ((changes & Look) != 0)
        {
            Geometry.Clear();
            Guard.Run(this, static item => item.Drawable.Build(item.Geometry));
            LocalBounds = Geometry.Count == 0 ? _rectWhenBuilt : Geometry.Bounds;
        }

        Bounds = LocalBounds.Transform(ToFrame);
    }

    private static bool Contains(SceneObject owner, Rect area, Vector2 point) =>
        Matrix3x2.Invert(owner.WorldMatrix, out var inverse) && area.Contains(Vector2.Transform(point, inverse));

    private void ReadLight(SceneObject owner)
    {
        Light = 0;
        for (SceneObject? node = owner; node is not null; node = node.ParentOrRoot)
            Light = Math.Max(Light, node.DrawScope?.Light ?? 0);
    }

    private void ReadScopes(SceneObject owner)
    {
        var isWidget = Drawable is Graphic or Renderer { IsWidget: true };
        Canvas = null;
        Fade = 1;
        IsMasked = false;
        _isOffCanvas = false;
        for (SceneObject? node = owner; node is not null; node = node.ParentOrRoot)
        {
            if (node.DrawScope is not { } scope)
                continue;
            if (scope.Group is { Enabled: true } group)
                Fade *= group.Alpha;
            IsMasked |= scope.Mask is { Enabled: true };
            if (!isWidget || scope.Canvas is null || Canvas is { OverridesSorting: true })
                continue;
            Canvas = scope.Canvas;
            _isOffCanvas |= !Canvas.Enabled;
        }

        _isOffCanvas |= isWidget && Canvas is null;
    }
}
