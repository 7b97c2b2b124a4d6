/*
 * Reads the placement attributes of an element once and applies them to each copy. The constructor
 * decides whether the object is a rectangle and, if so, folds edges, size, pivot and anchor into
 * one Axis for each direction. Apply measures the natural size, lets both axes resolve to anchors,
 * pivot, size and position, and writes these to the rectangle. It must run after the components
 * have their values, because the natural size comes from them.
 */
namespace Tolvan.Engine;

/// <summary>
/// The placement attributes of one element. An edge (left="20") holds the object at that distance from the
/// parent's edge, or from its anchor; two opposite edges stretch it; without any it sits at the centre. With neither
/// size nor place it takes its natural size, or fills its parent. A label's natural size follows its text, a picture
/// of which one side is given keeps its shape. A length of "fit" follows the content.
/// </summary>
internal sealed class PlacementPlan
{
    private const string Fit = "fit";

    private readonly Axis _x;
    private readonly Axis _y;
    private readonly Vector3 _at;
    private readonly Vector3? _scale;
    private readonly float _angle;
    private readonly bool _isFree;
    private readonly bool _fitsWidth;
    private readonly bool _fitsHeight;

    public PlacementPlan(TemplateNode node, bool isInRect)
    {
        _at = Read<Vector3>(node, "at");
        // Depth adds to the third number of at: a Z of 3 with depth="2" gives 5.
        _at.Z += Read<float>(node, "depth");
        _angle = Read<float>(node, "angle");
        _scale = node["scale"] is null ? null : ReadScale(node);
        IsRect = isInRect || PlacementNames.MakeRectangle(node);
        // Without a rectangle the axes stay unset; Apply returns before it would use them.
        if (!IsRect)
            return;
        _isFree = Read<bool>(node, "free");
        // The single side goes before size: with size="fit" width="100" only the height follows
        // the content.
        _fitsWidth = Fit.Equals(node["width"] ?? node["size"], StringComparison.OrdinalIgnoreCase);
        _fitsHeight = Fit.Equals(node["height"] ?? node["size"], StringComparison.OrdinalIgnoreCase);
        var size = ReadOptional<Vector2>(node, "size");
        var pivot = ReadOptional<Vector2>(node, "pivot");
        // fill="true" means a distance of zero on all four edges. An edge given by itself
        // overrides its part, so fill="true" left="20" leaves a gap only at the left.
        var fill = node["fill"] is "true" ? default(Slices) : ReadOptional<Slices>(node, "fill");
        var anchor = ReadAnchor(node);
        _x = new Axis(
            ReadOptional<float>(node, "left") ?? fill?.Left, ReadOptional<float>(node, "right") ?? fill?.Right,
            ReadOptional<float>(node, "width") ?? size?.X, pivot?.X, anchor?.X, anchor?.Z, node["at"] is not null);
        // Near is the bottom here, not the top, because vertical anchors run from 0 at the bottom
        // to 1 at the top.
        _y = new Axis(
            ReadOptional<float>(node, "bottom") ?? fill?.Bottom, ReadOptional<float>(node, "top") ?? fill?.Top,
            ReadOptional<float>(node, "height") ?? size?.Y, pivot?.Y, anchor?.Y, anchor?.W, node["at"] is not null);
    }

    public bool IsRect { get; }

    public void Apply(SceneObject item)
    {
        if (_scale is { } scale)
            item.LocalScale = scale;
        item.LocalAngle = _angle;
        if (!IsRect)
        {
            item.LocalPosition = _at;
            return;
        }

        var natural = NaturalSize(item);
        var x = _x.Resolve(natural?.X);
        var y = _y.Resolve(natural?.Y);
        var rect = item.AddRect();
        rect.AnchorMin = new Vector2(x.AnchorMin, y.AnchorMin);
        rect.AnchorMax = new Vector2(x.AnchorMax, y.AnchorMax);
        rect.Pivot = new Vector2(x.Pivot, y.Pivot);
        rect.SizeDelta = new Vector2(x.SizeDelta, y.SizeDelta);
        // The offset of at is added to whatever the edges gave; its Z goes into Depth instead.
        rect.AnchoredPosition = new Vector2(x.Position + _at.X, y.Position + _at.Y);
        rect.IsFree = _isFree;
        item.Depth = _at.Z;
        var isLabel = item.Get<Label>() is not null;
        var (fitsWidth, fitsHeight) =
            (_fitsWidth || (isLabel && _x.IsNatural), _fitsHeight || (isLabel && _y.IsNatural));
        // A fitter that the template itself added is kept with its own settings. A new one is
        // attached only after the plan's components, whose indexes TemplatePlan.ApplyReferences
        // relies on.
        if ((fitsWidth || fitsHeight) && item.Get<ContentFitter>() is null)
            item.Attach(new ContentFitter { FitWidth = fitsWidth, FitHeight = fitsHeight });
    }

    private Vector2? NaturalSize(SceneObject item)
    {
        var natural = item.Get<INaturalSize>()?.NaturalSize;
        // Only an image whose sprite has no slices keeps its shape; the check for positive sides
        // also keeps the divisions below from dividing by zero.
        if (natural is not { X: > 0, Y: > 0 } size || item.Get<Image>() is not { Sprite.Slices.IsEmpty: true })
            return natural;
        // With a natural size of 200 by 100 and width="50", the factor is 50 / 200 and the result
        // 50 by 25.
        return (_x, _y) switch
        {
            ({ Size: { } width }, { IsNatural: true }) => size * (width / size.X),
            ({ IsNatural: true }, { Size: { } height }) => size * (height / size.Y),
            _ => size,
        };
    }

    /// <summary>
    /// One number scales all three directions, so "2" gives 2, 2, 2; otherwise Z is set to 1.
    /// </summary>
    private static Vector3 ReadScale(TemplateNode node) =>
        TemplateValue.ParseNumbers(node["scale"]!) is [var all]
            ? new Vector3(all)
            : Read<Vector3>(node, "scale") with { Z = 1 };

    private static Vector4? ReadAnchor(TemplateNode node)
    {
        if (node["anchor"] is not { } text)
            return null;
        // Two numbers are a single point, used as both minimum and maximum; four give the two
        // corners apart.
        if (TemplateValue.ParseNumbers(text) is { } numbers)
            return numbers switch
            {
                [var x, var y] => new Vector4(x, y, x, y),
                [var x1, var y1, var x2, var y2] => new Vector4(x1, y1, x2, y2),
                _ => throw new TemplateException(node.Source, $"anchor=\"{text}\": two or four numbers wanted"),
            };
        // Each word moves only its own direction away from the centre: "left" gives 0, 0.5 and
        // "top-left" gives 0, 1. Two blanks in a row make an empty word, which is refused.
        var anchor = new Vector2(0.5f);
        foreach (var word in text.Split(' ', '-'))
            anchor = word switch
            {
                "left" => anchor with { X = 0 },
                "right" => anchor with { X = 1 },
                "top" => anchor with { Y = 1 },
                "bottom" => anchor with { Y = 0 },
                "center" => anchor,
                _ => throw new TemplateException(
                    node.Source, $"anchor=\"{text}\": numbers or left, right, top, bottom, center wanted"),
            };
        return new Vector4(anchor, anchor.X, anchor.Y);
    }

    private static T Read<T>(TemplateNode node, string name)
        where T : struct => ReadOptional<T>(node, name) ?? default;

    private static T? ReadOptional<T>(TemplateNode node, string name)
        where T : struct
    {
        // Null means not given, which Axis treats differently from zero.
        if (node[name] is not { } text)
            return null;
        // "fit" counts as a given size of zero, so the axis isn't natural and the ContentFitter
        // supplies the length.
        if (text.Equals(Fit, StringComparison.OrdinalIgnoreCase) && name is "width" or "height" or "size")
            return default(T);
        return TemplateValue.Parse(typeof(T), text) is T value
            ? value
            : throw new TemplateException(
                node.Source, $"{name}=\"{text}\": {TemplateValue.Describe(typeof(T))} wanted");
    }

    /// <summary>
    /// One direction of a rectangle; near and far are its distances to the parent's edges or to the anchors.
    /// </summary>
    private readonly record struct Axis(
        float? Near, float? Far, float? Size, float? Pivot, float? AnchorMin, float? AnchorMax, bool IsPlaced)
    {
        /// <summary>
        /// Two edges already settle the length, so such a direction needs no natural size.
        /// </summary>
        public bool IsNatural => Size is null && (Near is null || Far is null);

        public (float AnchorMin, float AnchorMax, float Pivot, float SizeDelta, float Position) Resolve(float? natural)
        {
            var size = Size ?? natural;
            // With both edges given, the size is ignored.
            if (Near is { } near && Far is { } far)
                return Stretched(near, far);
            // The pivot's share of the size is added so that the edge itself keeps the distance:
            // start 20, size 100 and pivot 0.5 put the pivot at 70.
            if (Near is { } start)
                return (AnchorMin ?? 0, AnchorMin ?? 0, Pivot ?? 0, size ?? 0, start + (Pivot ?? 0) * (size ?? 0));
            // The mirror image, counted back from the far side: end 20, size 100 and pivot 0.5
            // give -70.
            if (Far is { } end)
                return (AnchorMax ?? 1, AnchorMax ?? 1, Pivot ?? 1, size ?? 0, -end - (1 - (Pivot ?? 1)) * (size ?? 0));
            // Fills the parent only if there is no size, anchor or at; otherwise a missing size
            // becomes zero.
            if (size is null && AnchorMin is null && !IsPlaced)
                return Stretched(0, 0);
            return (AnchorMin ?? 0.5f, AnchorMax ?? 0.5f, Pivot ?? 0.5f, size ?? 0, 0);
        }

        private (float, float, float, float, float) Stretched(float near, float far)
        {
            var pivot = Pivot ?? 0.5f;
            // With near 20, far 10 and pivot 0.5 the size is 30 less than the span of the anchors,
            // and the position is 10 - 5 = 5.
            return (AnchorMin ?? 0, AnchorMax ?? 1, pivot, -near - far, near * (1 - pivot) - far * pivot);
        }
    }
}
