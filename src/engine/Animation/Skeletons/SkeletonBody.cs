/*
 * Places a figure's parts and turns them into quads, with arrays that share the index of the parts
 * list. Wear picks the pictures, Move works out matrices and opacities from the current poses, and
 * Build draws from these without changing them, so it can run again with no Move in between. The
 * poses must come in the order of the parts.
 */
namespace Tolvan.Engine;

/// <summary>Where a skeleton's parts are, and what they wear.</summary>
internal sealed class SkeletonBody
{
    private readonly IReadOnlyList<ClipPart> _parts;
    private readonly int[] _parentsFirst;
    private readonly Sprite?[] _sprites;
    private readonly bool[] _carries;
    private readonly Matrix3x2[] _matrices;
    private readonly float[] _alphas;
    private readonly Swing[] _swings;
    private Vector2 _place;
    private bool _hasPlace;

    public SkeletonBody(IReadOnlyList<ClipPart> parts)
    {
        _parts = parts;
        // DepthOf reads _parts, so that field must be set first. Roots have depth 0 and lead, so
        // Move has a parent's matrix and opacity ready before its children need them: parents 1,
        // -1, 0 give the order 1, 0, 2.
        _parentsFirst = [.. Enumerable.Range(0, parts.Count).OrderBy(DepthOf)];
        _sprites = [.. parts.Select(part => part.Sprite)];
        _carries = [.. Enumerable.Range(0, parts.Count).Select(i => parts.Any(part => part.Parent == i))];
        _matrices = new Matrix3x2[parts.Count];
        _alphas = new float[parts.Count];
        _swings = new Swing[parts.Count];
        // A new matrix is all zeros and would shrink its quad to a point; identity shows the
        // figure at rest until the first Move.
        Array.Fill(_matrices, Matrix3x2.Identity);
        for (var i = 0; i < parts.Count; i++)
            _alphas[i] = parts[i].IsShown ? 1 : 0;
        Reach = 1.5f / Sprite.UnitsPerWorldUnit
            * parts.Select(part => part.Joint.Length() + part.Sprite?.Size.Length() ?? 0).DefaultIfEmpty().Max();
    }

    /// <summary>How far from the origin anything can be, in local units.</summary>
    public float Reach { get; }

    public void Wear(Sprite[] dress, string[] without)
    {
        for (var i = 0; i < _sprites.Length; i++)
        {
            // Starting again from the part's own picture takes off whatever an earlier call put
            // on.
            _sprites[i] = _parts[i].Sprite;
            if (without.Contains(_parts[i].Name))
            {
                _sprites[i] = null;
                continue;
            }

            // The loop runs on after a match, so the last fitting picture wins. A part with no
            // picture of its own is matched by its part name.
            foreach (var sprite in dress)
                if (LastWord(sprite.Name).SequenceEqual(LastWord(_parts[i].Sprite?.Name ?? _parts[i].Name)))
                    _sprites[i] = sprite;
        }
    }

    public void Move(Pose[] poses, SceneObject owner, float time)
    {
        var drift = Drift(owner);
        foreach (var i in _parentsFirst)
        {
            var part = _parts[i];
            ref readonly var pose = ref poses[i];
            // A bare part with children still needs its matrix, because theirs are built on it.
            if ((pose.Sprite ?? _sprites[i]) is null && !_carries[i])
                continue;
            var above = part.Parent < 0 ? Matrix3x2.Identity : _matrices[part.Parent];
            // Works from left to right: scale and turn about the joint, then the shift, then all
            // that the parent does.
            var matrix = Matrix3x2.CreateScale(pose.Scale, part.Joint)
                * Matrix3x2.CreateRotation(pose.Angle * (MathF.PI / 180), part.Joint)
                * Matrix3x2.CreateTranslation(pose.Offset)
                * above;
            // The swing is worked out in the figure's space, so joint and tip go through the
            // matrix first. Stored with it, the swing also carries the children along.
            if (part.Sway > 0)
                matrix *= _swings[i].Follow(
                    Vector2.Transform(part.Joint, matrix), Vector2.Transform(TipOf(i), matrix), drift, part.Sway, time);
            _matrices[i] = matrix;
            // Opacity multiplies down the tree: 0.5 on the parent and 0.5 here give 0.25, and a
            // hidden parent hides its children.
            _alphas[i] = pose.IsShown ? pose.Alpha * (part.Parent < 0 ? 1 : _alphas[part.Parent]) : 0;
        }
    }

    public void Build(Geometry geometry, Pose[] poses)
    {
        for (var i = 0; i < _parts.Count; i++)
        {
            if (_alphas[i] <= 0 || (poses[i].Sprite ?? _sprites[i]) is not { IsDestroyed: false } sprite)
                continue;
            var matrix = Matrix3x2.CreateTranslation(-sprite.Anchor) * RestOf(_parts[i]) * _matrices[i]
                * Matrix3x2.CreateScale(1 / Sprite.UnitsPerWorldUnit);
            var area = sprite.Content;
            geometry.Add(new Quad(
                sprite.Page,
                Vector2.Transform(area.Min, matrix),
                Vector2.Transform(new Vector2(area.X, area.Y + area.Height), matrix),
                Vector2.Transform(area.Max, matrix),
                Vector2.Transform(new Vector2(area.X + area.Width, area.Y), matrix),
                sprite.Uv, Color.White.WithAlpha(_alphas[i])));
        }
    }

    /// <summary>
    /// Without a hyphen LastIndexOf gives -1, so the slice starts at 0 and is the whole name.
    /// </summary>
    private static ReadOnlySpan<char> LastWord(string name) => name.AsSpan(name.LastIndexOf('-') + 1);

    private static Matrix3x2 RestOf(ClipPart part) =>
        Matrix3x2.CreateScale(part.Scale) * Matrix3x2.CreateRotation(part.Angle * (MathF.PI / 180))
        * Matrix3x2.CreateTranslation(part.Joint);

    private int DepthOf(int part) => _parts[part].Parent < 0 ? 0 : 1 + DepthOf(_parts[part].Parent);

    /// <summary>The middle of its picture, where its weight is.</summary>
    private Vector2 TipOf(int part) =>
        _sprites[part] is { } sprite
            ? Vector2.Transform(sprite.Content.Center - sprite.Anchor, RestOf(_parts[part]))
            : _parts[part].Joint;

    /// <summary>How the figure itself has moved since the last time, in its own picture units.</summary>
    private Vector2 Drift(SceneObject owner)
    {
        // Call it once per Move, since it replaces the remembered place. The first call, or a
        // matrix that can't be inverted, such as one scaled to zero, gives no drift.
        var matrix = owner.FrameMatrix;
        var place = matrix.Translation;
        var drift = _hasPlace && Matrix3x2.Invert(matrix, out var inverse)
            ? Vector2.TransformNormal(place - _place, inverse) * Sprite.UnitsPerWorldUnit
            : Vector2.Zero;
        (_place, _hasPlace) = (place, true);
        return drift;
    }
}
