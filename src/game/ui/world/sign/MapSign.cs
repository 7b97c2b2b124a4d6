namespace OrvoGame.UI;

/// <summary>Something to read or to press that hangs on the map. <see cref="MapSigns"/> sets its size.</summary>
public sealed class MapSign : Component
{
    private const float FoldTime = 0.15f;

    /// <summary>To the edge of the view.</summary>
    private const float Margin = 0.05f;

    /// <summary>How far it is unfolded, 0..1; unknown until it has first looked for room.</summary>
    private float? _part;

    /// <summary>Of what it hangs on: of the map, or of a larger widget there.</summary>
    private float _parentScale = 1;

    /// <summary>So far it has moved from its place below the thing that it names.</summary>
    private Vector2 _aside;

    public SignRank Rank { get; set; }

    /// <summary>Off for what is large enough as drawn.</summary>
    public bool Grows { get; set; } = true;

    /// <summary>How large the thing above its own name is, in the world: hints leave it free.</summary>
    public Vector2 Body { get; set; }

    internal Rect BodyArea =>
        new(Object.Position.X - _aside.X - Body.X / 2, Object.Position.Y - _aside.Y, Body.X, Body.Y);

    internal bool HasRoom { get; set; } = true;

    /// <summary>In the world, when unfolded.</summary>
    internal Rect Measure(float growth)
    {
        var scale = ScaleAt(growth);
        var area = Object.Rect is { Size: not { X: 0 } } rect ? rect.Bounds : MeasureChildren();
        return new Rect(
            Object.Position.X + area.X * scale, Object.Position.Y + area.Y * scale, area.Width * scale,
            area.Height * scale);
    }

    /// <summary>
    /// A name at the edge of the view makes room for all its letters, as long as most of the named thing is to be seen.
    /// </summary>
    internal void StayWhole(Rect view, float growth)
    {
        if (Body == Vector2.Zero)
            return;
        var area = Measure(growth);
        var below = view.Min + new Vector2(Margin) - area.Min + _aside;
        var beyond = area.Max - _aside - view.Max + new Vector2(Margin);
        var aside = new Vector2(
            Math.Clamp(Math.Max(below.X, 0) - Math.Max(beyond.X, 0), -area.Width / 2, area.Width / 2),
            Math.Clamp(below.Y, 0, area.Height));
        if (aside == _aside)
            return;
        Object.Position += new Vector3(aside - _aside, 0);
        _aside = aside;
    }

    internal void Unfold(float growth, float deltaTime)
    {
        var target = HasRoom ? 1 : 0;
        if (_part is null)
            _parentScale = Object.Parent?.GetUpward<Canvas>() is null ? 1 : SceneHelper.CanvasScale;
        _part = _part is { } part && part != target
            ? Math.Clamp(part + (target - part > 0 ? deltaTime : -deltaTime) / FoldTime, 0, 1)
            : target;
        Object.LocalScale = new Vector3(ScaleAt(growth) / _parentScale * _part.Value);
    }

    protected override void OnEnable()
    {
        _part = null;
        MapSigns.Current?.Add(this);
    }

    protected override void OnDisable() => MapSigns.Current?.Remove(this);

    private static Rect Measure(RectPlacement child)
    {
        var area = child.Bounds;
        if (child.Object.Get<Label>() is { MeasuredWidth: var width } && width < area.Width)
            area = area with { X = area.Center.X - width / 2, Width = width };
        var place = child.Object.LocalPosition;
        return area with { X = area.X + place.X, Y = area.Y + place.Y };
    }

    private float ScaleAt(float growth) => SceneHelper.CanvasScale * (Grows ? growth : 1);

    private Rect MeasureChildren()
    {
        Rect? all = null;
        foreach (var child in Object)
            if (child is { ActiveSelf: true, Rect: { } rect })
            {
                var area = Measure(rect);
                all = all is { } sum
                    ? Rect.FromCorners(Vector2.Min(sum.Min, area.Min), Vector2.Max(sum.Max, area.Max))
                    : area;
            }
        return all ?? default;
    }
}
