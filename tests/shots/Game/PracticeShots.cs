/*
 * Enters a practice ground and pictures it, either four times at four-second intervals for the
 * fight or tile page by tile page through Browse.
 */
using OrvoGame;
using Tolvan.Play;

namespace Tolvan.Shots;

/// <summary>The practice grounds: whatever the tables hold can be seen here, page by page.</summary>
public sealed class PracticeShots : GameShots
{
    private const int PageWidth = 12;
    private const int PageHeight = 14;

    public void Things() => Browse(PracticeGround.Things, 5);

    public void Glims() => Browse(PracticeGround.Glims, 1);

    public void Land() => Browse(PracticeGround.Land, 1);

    public void Fight()
    {
        PracticeGround.Enter(PracticeGround.Fight);
        for (var moment = 0; moment < 4; moment++)
        {
            Player.Wait(4);
            Snap($"{moment}");
        }
    }

    private void Browse(int ground, float seconds)
    {
        PracticeGround.Enter(ground);
        Player.Wait(seconds);
        Player.Wheel(Hands.ScreenMiddle, -50);
        Player.Wait(1);
        // Rows are looked at in their middle but columns at x itself, so x runs half a page past
        // the width. At width 20 the columns are 0, 12 and 24; without the last, the right edge
        // would be cut off.
        for (var y = 0; y < Stage.World.Height; y += PageHeight)
            for (var x = 0; x < Stage.World.Width + PageWidth / 2; x += PageWidth)
            {
                Player.LookAt(new Vector2Int(x, y + PageHeight / 2));
                Player.Wait(0.3f);
                Snap($"{y}-{x}");
            }
    }
}
