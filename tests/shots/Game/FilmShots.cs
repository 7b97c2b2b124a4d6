/*
 * Films one chain of merges as a numbered run of pictures, with the windows hidden. Merge plants
 * the lawn, carries a sprout along an eased line and drops it, while Film takes the still
 * stretches before and after. Both count with the same _pictures, so the numbers run on without a
 * gap: 8 + 12 + 4 + 52 pictures, 000 to 075.
 */
using Tolvan.Play;

namespace Tolvan.Shots;

/// <summary>Twenty pictures of each second, of which tests/shots/film makes a moving one.</summary>
public sealed class FilmShots : GameShots
{
    private const int Sprout = 1001201;
    private const int FramesPerPicture = 3;

    private Vector2Int _middle;
    private int _pictures;

    /// <summary>Five sprouts, two buds and two flowers: three merges in a row.</summary>
    public void Merge()
    {
        // Must come before Plant and every call of At, which counts from this tile.
        _middle = Stage.Lawn(Player);
        Plant();
        foreach (var window in Host.RootCanvas!.Object)
            window.SetActive(false);
        Player.Wheel(Hands.ScreenMiddle, 4);
        Player.LookAt(At(1, -1));
        Player.Wait(2);
        Film(0.4f);
        var (start, end) = (TestPlayer.PlaceOf(At(-1, 2)), TestPlayer.PlaceOf(At(0, 0)));
        var held = start;
        Player.Press(start);
        const float Steps = 12;
        for (var step = 1; step <= Steps; step++)
        {
            var next = Vector2.Lerp(start, end, Ease(step / Steps));
            Player.Move(held, next, FramesPerPicture);
            Snap($"{_pictures++:000}");
            held = next;
        }

        Film(0.2f);
        Player.Drop(At(0, 0));
        Film(2.6f);
    }

    private void Plant()
    {
        // The first sprout stands apart and is the one carried to the empty (0, 0), where the
        // other sprouts, the buds and the flowers all have a neighbour.
        Stage.Put(Sprout, At(-1, 2), At(1, 0), At(2, 0), At(1, -1), At(2, -1));
        Stage.Put(Sprout + 100, At(0, 1), At(0, 2));
        Stage.Put(Sprout + 200, At(-1, 0), At(-2, 0));

        // The scenery.
        Stage.Put(1600301, At(1, -4));
        Stage.Put(1004501, At(4, -1));
        Stage.Put(1004301, At(-1, -3));
        Stage.Put(1003401, At(-3, 2));
        Stage.Put(1003301, At(-1, 4));
        Stage.Put(1200301, At(1, 3));
        Stage.Put(1700301, At(-4, -1));
        Stage.Hatch(1031, At(-2, 2));
        Stage.Hatch(1012, At(2, 1));
        Stage.Hatch(1024, At(0, -2));
    }

    private void Film(float seconds)
    {
        // At 60 frames a second, 0.4 seconds are 24 frames and so 8 pictures; rounding keeps a
        // float error from losing one.
        for (var left = (int)MathF.Round(seconds * 60 / FramesPerPicture); left > 0; left--)
        {
            Player.Step(FramesPerPicture);
            Snap($"{_pictures++:000}");
        }
    }

    /// <summary>
    /// Starts and ends slowly: 0.25 gives 0.16, 0.5 stays 0.5, and 0 and 1 stay as they are, so the
    /// hand ends exactly on the goal.
    /// </summary>
    private static float Ease(float part) => part * part * (3 - 2 * part);

    private Vector2Int At(int x, int y) => _middle + new Vector2Int(x, y);
}
