using OrvoGame.World.Element;

namespace Tolvan.Play.Habits;

/// <summary>Drags that end in one merge: all but the last lay pieces ready, the last closes the gap.</summary>
/// <param name="Woken">How many of the pieces are asleep.</param>
internal sealed record MergePlan(List<(ElementMainEntity Piece, Vector2Int To)> Drags, int Count, int Woken)
{
    public Vector2Int Hub => Drags[^1].To;

    public int Results => Yield(Count);

    /// <summary>In pieces, against merging by fives.</summary>
    public float Waste => (Count % 5) switch
    {
        0 => 0,
        1 or 2 => 1,
        _ => 0.5f,
    };

    /// <summary>Once it was carried out to its end.</summary>
    public bool IsMerged => !Drags[^1].Piece.IsAlive || Drags[^1].Piece.Location.Position == Hub;

    public static int Yield(int pieces) => pieces / 5 * 2 + pieces % 5 / 3;

    /// <summary>Given up as soon as a piece doesn't come to lie where it should.</summary>
    public bool CarryOut(Finger finger)
    {
        finger.Ponder();
        var hasBegun = false;
        foreach (var (piece, to) in Drags)
        {
            if (!finger.Drag(piece, to))
                break;
            hasBegun = true;
            if (piece.Location.Position != to)
                break;
        }

        return hasBegun;
    }
}
