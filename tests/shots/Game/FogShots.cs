using OrvoGame.Home;
using OrvoGame.UI;
using OrvoGame.UI.World;
using OrvoGame.World;
using Tolvan.Play;

namespace Tolvan.Shots;

public sealed class FogShots : GameShots
{
    public void Island()
    {
        ShowIsland();
        Snap("Mist");
        Stage.OpenCamp(keepThings: true);
        ShowIsland();
    }

    public void WorldFogChunkNormalUI()
    {
        HomeManager.AddDragonPower(1);
        Player.LookAt(new Vector2Int(8, 23));
        Player.Wait(2);
    }

    public void WorldFogChunkMaskUI()
    {
        var seal = new Vector2Int(7, 26);
        Stage.Seal(new Vector2Int(8, 23), 8001101, seal);
        Player.Wait(1);
        Snap("Waiting");
        Player.Drag(new Vector2Int(7, 27), seal);
        Player.Wait(1);
    }

    public void WorldFogInfoUI()
    {
        HomeManager.AddDragonPower(1);
        Open<WorldFogInfoUI>(Stage.World.GetFogLayer().GetChunk(3));
    }

    public void WorldFogPaidUI()
    {
        HomeManager.AddDragonPower(9);
        Open<WorldFogPaidUI>(Stage.World.GetFogLayer().GetChunk(253));
        Snap("Locked");
        Player.Type(Key.Escape);
        Player.Wait(1);
        Open<WorldFogPaidUI>(Stage.World.GetFogLayer().GetChunk(255));
    }

    public void WorldFogMaskGuideUI() => Open<WorldFogMaskGuideUI>(10014010, 1001401);

    private void Open<T>(params object?[] parameters)
        where T : DialogUI, new()
    {
        UIQueueHelper.Enqueue<T>(parameters);
        Player.Wait(1);
    }

    /// <summary>From farther away than a player can go.</summary>
    private void ShowIsland()
    {
        WorldManager.GetMap().MoveTo(new Vector2Int(15, 17), 0);
        Player.Wait(1);
        Host.Camera!.OrthographicSize = 40 / Host.Screen.Aspect;
        Player.Step();
    }
}
