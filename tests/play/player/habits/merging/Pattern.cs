/*
 * Models where the pieces of one kind lie, so that drags can be tried out before any is made. With
 * and Without return new patterns and leave this one as it is, so a planner can chain them.
 * GroupAt spreads from an anchor through Meet to tell what would merge there.
 */
using OrvoGame.World.Element;

namespace Tolvan.Play.Habits;

/// <summary>Where the pieces of one kind lie, or would lie after some drags.</summary>
internal sealed class Pattern(Vector2Int size, List<(ElementMainEntity Piece, Vector2Int At)> pieces)
{
    public Vector2Int Size => size;

    public List<(ElementMainEntity Piece, Vector2Int At)> Pieces => pieces;

    public static Pattern Of(List<ElementMainEntity> things) => new(
        things.Count > 0 ? things[0].Location.Size : Vector2Int.One,
        things.ConvertAll(static thing => (thing, thing.Location.Position)));

    public Pattern Without(ElementMainEntity? piece) => new(size, pieces.FindAll(other => other.Piece != piece));

    public Pattern With(ElementMainEntity piece, Vector2Int at) => new(size, [.. Without(piece).Pieces, (piece, at)]);

    public bool Overlap(Vector2Int a, Vector2Int b) => Math.Abs(a.X - b.X) < size.X && Math.Abs(a.Y - b.Y) < size.Y;

    public ElementMainEntity? Under(Vector2Int anchor) => pieces.Find(other => Overlap(other.At, anchor)).Piece;

    /// <summary>The anchors at which another piece would touch one that lies here.</summary>
    public IEnumerable<Vector2Int> Beside(Vector2Int anchor)
    {
        // Exactly one axis is a full size away, which drops the corners: 4 anchors for a 1 by 1
        // piece, 12 for 2 by 2.
        for (var x = -size.X; x <= size.X; x++)
        for (var y = -size.Y; y <= size.Y; y++)
            if (Math.Abs(x) == size.X != (Math.Abs(y) == size.Y))
                yield return anchor + new Vector2Int(x, y);
    }

    /// <summary>Those that a piece dropped there would merge with.</summary>
    public List<(ElementMainEntity Piece, Vector2Int At)> GroupAt(Vector2Int anchor)
    {
        var group = new List<(ElementMainEntity Piece, Vector2Int At)>();
        // The list grows while it is walked: -1 is the anchor itself, then each member found
        // brings in its neighbours.
        for (var i = -1; i < group.Count; i++)
        {
            var at = i < 0 ? anchor : group[i].At;
            foreach (var other in pieces)
                if (Meet(at, other.At) && !group.Contains(other))
                    group.Add(other);
        }

        return group;
    }

    private bool Meet(Vector2Int a, Vector2Int b)
    {
        // Zero is a shared edge line, less an overlap. At (0,0) and (1,1), single tiles give 0 +
        // 0: a mere corner, no meeting.
        var (x, y) = (Math.Abs(a.X - b.X) - size.X, Math.Abs(a.Y - b.Y) - size.Y);
        return x <= 0 && y <= 0 && x + y < 0;
    }
}
