namespace Tolvan.Bench.Runs;

/// <summary>Plays the real program with the screen's own pointer and keys.</summary>
internal sealed class RealPlayer(RealProgram program, Random luck)
{
    private const int DragSteps = 3;

    /// <summary>Reads the talk of a new game and does the drag that it shows. Returns that drag.</summary>
    public Move MergeFirst()
    {
        var before = Reach(static view => view.Hint is not null, "the tutorial shows a drag");
        var move = before.Hint!;
        var seed = before.Things[move.From.Tile];
        Drag(move);
        program.Until(
            view => view.Things.GetValueOrDefault(move.To.Tile, seed) != seed
                && view.Count(seed) == before.Count(seed) - 3,
            "three things are merged into a better one");
        return move;
    }

    /// <summary>A new game as far as its first merge; the developer's key spares it the other lessons.</summary>
    public static RealProgram Settle(VirtualScreen screen, string folder)
    {
        var program = new RealProgram(screen, folder);
        new RealPlayer(program, new Random(0)).MergeFirst();
        program.Type("z");
        program.AfterFrames();
        return program;
    }

    /// <summary>Moves some thing to a free tile, where it may merge.</summary>
    public void Shift()
    {
        var (_, move) = PickUp();
        Release();
        program.Until(view => view.Things.ContainsKey(move.To.Tile), $"the thing lies on {move.To.Tile}");
    }

    /// <summary>Brings some thing to a free tile, and the button stays down. Returns what was there before.</summary>
    public (View Before, Move Move) PickUp()
    {
        while (true)
        {
            var before = Reach(HasMove, "a thing can be moved");
            luck.Shuffle(before.Spots);
            var move = new Move(
                before.Spots.First(static spot => !spot.IsFree), before.Spots.First(static spot => spot.IsFree));
            Carry(move);
            if (!program.Look().HasWindow)
                return (before, move);
            Release(); // one has opened just before the press, and took it
        }
    }

    public View Release()
    {
        program.SetButton(isDown: false);
        return program.Until(static view => !view.IsPressed);
    }

    private static bool HasMove(View view) =>
        view.Spots.Any(static spot => spot.IsFree) && view.Spots.Any(static spot => !spot.IsFree);

    /// <summary>The button stays down.</summary>
    private void Carry(Move move)
    {
        var (from, to) = (move.From.Place, move.To.Place);
        Press(from);
        for (var i = 1; i <= DragSteps; i++)
        {
            program.PointAt(new(from.X + (to.X - from.X) * i / DragSteps, from.Y + (to.Y - from.Y) * i / DragSteps));
            program.AfterFrames(1);
        }
    }

    private void Drag(Move move)
    {
        Carry(move);
        Release();
    }

    private void Press(Pixel place)
    {
        program.PointAt(place);
        program.SetButton(isDown: true);
        program.Until(static view => view.IsPressed);
    }

    /// <summary>Answers talks and leaves windows on the way, and lets the view come to rest.</summary>
    private View Reach(Func<View, bool> isThere, string what)
    {
        View? last = null;
        return program.Until(IsReached, what);

        bool IsReached(View view)
        {
            var isStill = last is not null && last.Spots.SequenceEqual(view.Spots) && last.Hint == view.Hint;
            last = view;
            if (view.Asked is { } place)
            {
                Press(place);
                Release();
            }
            else if (view.HasWindow)
            {
                program.Type("Escape");
            }
            else if (isStill && isThere(view))
            {
                return true;
            }

            program.AfterFrames(view.HasWindow ? 20 : 3);
            return false;
        }
    }
}
