/*
 * Takes pictures of land that opens, heals and is seen from far away. The first two start a change
 * directly in the world and let Film catch its stages.
 */
using OrvoGame.Helper;
using Tolvan.Play;

namespace Tolvan.Shots;

public sealed class LandShots : GameShots
{
    public void LandOpens()
    {
        var chunk = Stage.World.GetFogLayer().GetChunk(1)!;
        Player.LookAt(chunk.BasePosition);
        chunk.Unlock(false);
        Film(0.25f, 0.5f, 0.5f, 0.6f);
        Player.Wait(2);
    }

    public void LandHeals()
    {
        var tile = Stage.World.BeginPos;
        Stage.World.UnlockSys.DeliverBlessing(tile, MatrixUtil.TileIndexToWorldPos(tile), 12);
        Film(0.25f, 0.3f, 0.25f, 0.3f, 0.4f);
        Player.Wait(4);
    }

    public void LandFromAfar()
    {
        Player.Wheel(Hands.ScreenMiddle, -30);
        Player.Wait(1);
        Snap("camp");
        Player.LookAt(Stage.World.GetFogLayer().GetChunk(254)!.BasePosition);
    }

    /// <summary>
    /// Each pause counts from the picture before: 0.25, 0.5, 0.5 and 0.6 give pictures 1 to 4 at
    /// 0.25, 0.75, 1.25 and 1.85 seconds.
    /// </summary>
    private void Film(params float[] pauses)
    {
        foreach (var (i, seconds) in pauses.Index())
        {
            Player.Wait(seconds);
            Snap($"{i + 1}");
        }
    }
}
