/*
 * Takes pictures of the mist over the camp, its windows and seals, and of what happens when a map
 * is broken. The window shots go through Open, which queues a dialog and waits for it. The map
 * shots change loaded map data or cached bytes and then make the game read them again by a rebuild
 * or by entering home. ShowIsland is also used by HealedIslandShots.
 */
using OrvoFramework.Game;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.UI;
using OrvoGame.UI.World;
using OrvoGame.World;
using OrvoGame.World.Unlock;
using Tolvan.Play;

namespace Tolvan.Shots;

public sealed class FogShots : GameShots
{
    public void Island()
    {
        ShowIsland(Player);
        Snap("Mist");
        Stage.OpenCamp(keepThings: true);
        ShowIsland(Player);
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
        // The thing on (7, 27) is held over the seal first, so that hovering and dropping can be
        // taken apart.
        Player.Carry(new Vector2Int(7, 27), seal);
        Player.Wait(0.5f);
        Snap("Hovering");
        Player.Drop(seal);
        Player.Wait(1);
        Snap("Flying");
        Player.Wait(2.1f);
    }

    public void BrokenMap()
    {
        // The expected error is announced before the call that causes it, here and again further
        // down.
        Player.ExpectError("map77777");
        WorldManager.LoadWorld(77777, null, 1);
        Player.Wait(1);
        Snap("Level");
        Player.Type(Key.Escape);
        HomeManager.LeaveHome();
        // Zeroes the bytes of map 6 in place. Home was left before, so entering it again has to
        // work with the emptied bytes.
        Array.Clear(AssetManager.CreateAssetSync<RawData>(WorldHelper.GetNormalMapUri(6))!.Bytes);
        Player.ExpectError("Unusable map");
        HomeManager.EnterHome();
        Player.Wait(1);
    }

    public void DeepSleep()
    {
        var map = WorldManager.LoadMapMetaData(6)!;
        // One property record of 13 bytes: five given values, the fifth being the state SuperDead,
        // and eight zeros.
        byte[] deep = [255, 255, 255, 1, (byte)UnlockState.SuperDead, .. new byte[8]];
        foreach (var (x, y) in new WorldLocation(new Vector2Int(9, 25), new Vector2Int(2, 2)))
            map.PropertyData[x, y] = new MapPropertyMetaData(x, y, new(deep));
        // The changed map data reach the camp only through this rebuild.
        Stage.Rebuild(info => info.UnlockSysInfo.SetMapData(map));
        Player.Wait(1);
        Player.Tap(new Vector2Int(9, 25));
        Player.Wait(0.5f);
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
        // Closes the first window, so that the second chunk gets a dialog of its own.
        Player.Type(Key.Escape);
        Player.Wait(1);
        Open<WorldFogPaidUI>(Stage.World.GetFogLayer().GetChunk(255));
    }

    public void WorldFogMaskGuideUI() => Open<WorldFogMaskGuideUI>(10014010, 1001401, false);

    private void Open<T>(params object?[] parameters)
        where T : DialogUI, new()
    {
        UIQueueHelper.Enqueue<T>(parameters);
        Player.Wait(1);
    }

    /// <summary>From farther away than a player can go.</summary>
    internal static void ShowIsland(TestPlayer player)
    {
        WorldManager.GetMap().MoveTo(new Vector2Int(15, 17), 0);
        player.Wait(1);
        // Size times aspect is 40 on every screen, so the same width fits: an aspect of 2 gives
        // 20, one of 0.5 gives 80. It is set after the move has ended, and callers that zoom
        // further must do so afterwards.
        Host.Camera!.OrthographicSize = 40 / Host.Screen.Aspect;
        player.Step();
    }
}
