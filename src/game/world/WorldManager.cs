using System.Globalization;
using OrvoFramework.Core.Archive;
using OrvoFramework.Core.Event;
using OrvoFramework.Core.Log;
using OrvoFramework.Game;
using OrvoGame.Helper;
using OrvoGame.Player;
using OrvoGame.UI;
using OrvoGame.UI.World;
using OrvoGame.World.LootOrb;
using OrvoGame.World.Map;

namespace OrvoGame.World;

/// <summary>Owns the one loaded world, and the map on which every world is shown.</summary>
public static class WorldManager
{
    private static GameWorld? _world;
    private static MapEntity? _map;
    private static int? _campChunkCount;

    /// <summary>Needs no loaded camp.</summary>
    public static int CampChunkCount =>
        _campChunkCount ??= LoadMapMetaData(Configure.Map.CAMPSITE_MAP_ID)?.FogData.Count ?? 0;

    public static bool Startup()
    {
        _world = null;
        _campChunkCount = null;
        WorldFactory.Startup();
        _map = new MapEntity();
        return true;
    }

    public static void Shutdown()
    {
        UnloadWorld();
        _map?.Dispose();
        _map = null;
        WorldFactory.Shutdown();
    }

    public static void Tick(float deltaTime) => _world?.Tick(deltaTime);

    public static void Archive() => _world?.Archive();

    /// <summary>Null on the map of levels and between worlds.</summary>
    public static GameWorld? GetWorld() => _world;

    /// <summary>Null while the player is elsewhere.</summary>
    public static GameWorld? GetCamp() => WorldHelper.IsCampWorld() ? _world : null;

    /// <summary>There from start to shutdown, with or without a world.</summary>
    public static MapEntity GetMap() => _map!;

    public static SceneObject? GetMapLayer(WorldLayerType type) => _world?.GetMapLayer(type);

    public static int GetCurrentWorldIndex() => _world?.WorldIndex ?? WorldInfo.NoWorld;

    /// <summary>
    /// Replaces the loaded world; true when the new one starts afresh from its map. Without a usable map the player is
    /// told, and the record and the loaded world stay as they are.
    /// </summary>
    /// <param name="info">Changed in place, now and for as long as the world is loaded.</param>
    /// <exception cref="SaveOutOfReachException">This map has no room for the player's camp.</exception>
    public static bool LoadWorld(int worldIndex, WorldInfo? info, float scale)
    {
        if (LoadMapMetaData(worldIndex) is not { } map)
        {
            TellOfBrokenMap(worldIndex);
            return false;
        }
        info ??= new WorldInfo();
        var isNewWorld = MakeWorldInfoEffective(info, map);
        Analyzer.BugTrack160Level.MakeWorldInfoEffectiveFinish();
        UnloadWorld();
        _world = new GameWorld(info, scale);
        EventManager.SendGuarded(new PreLoadWorldEvent(worldIndex));
        _world.Generate(isNewWorld);
        Analyzer.BugTrack160Level.GenerateWorldFinish();
        UIManager.OpenUI<WorldBgUI>();
        UIManager.OpenUI<WorldStatusUI>();
        var scene = worldIndex.ToString(CultureInfo.InvariantCulture);
        GameSDKManager.SetUserProperty(Analyzer.GameProperties.SCENE, scene);
        Analyzer.Scene = scene;
        EventManager.SendGuarded(new LoadWorldEvent(worldIndex));
        EventManager.SendGuarded(new WorldStateChangedEvent(worldIndex));
        return isNewWorld;
    }

    public static void UnloadWorld()
    {
        if (_world is not { WorldIndex: var worldIndex } world)
            return;
        EventManager.SendGuarded(new PreUnloadWorldEvent(worldIndex));
        ToastHelper.Clear();
        UIManager.CloseUI<WorldStatusUI>();
        UIManager.CloseUI<WorldBgUI>();
        world.Dispose();
        _world = null;
        EventManager.SendGuarded(new UnloadWorldEvent(worldIndex));
        EventManager.SendGuarded(new WorldStateChangedEvent(worldIndex));
    }

    /// <summary>Onto the map when that world is the loaded one, else into its record.</summary>
    public static void PushOrb(WorldInfo world, LootOrbInfo orb)
    {
        if (_world?.WorldIndex == world.WorldIndex)
            _world.GetLootOrbLayer().PushOrb(orb);
        else
            world.LootOrbInfo.AddLootOrb(orb);
    }

    /// <summary>Read only for a world that hasn't been loaded yet.</summary>
    public static MapMetaData? GetMapMetaData(WorldInfo world) => world.MapData ?? LoadMapMetaData(world.WorldIndex);

    /// <summary>Null, with an error in the log, when the file is missing or damaged.</summary>
    public static MapMetaData? LoadMapMetaData(int worldIndex)
    {
        var uri = WorldHelper.GetNormalMapUri(worldIndex);
        if (AssetManager.CreateDataSync(uri) is not { } bytes)
            return null;
        try
        {
            var map = new MapMetaData(new ArchiveReadStream(bytes));
            return map.WorldIndex == worldIndex ? map : throw new InvalidDataException("the map of another world");
        }
        catch (Exception exception)
            when (exception is EndOfStreamException or InvalidDataException or ArgumentException)
        {
            OLogger.OError($"Unusable map {uri} : {exception.Message}");
            return null;
        }
    }

    /// <summary>Without the camp there is no game, and all that is left to do is to quit.</summary>
    private static void TellOfBrokenMap(int worldIndex)
    {
        if (worldIndex == Configure.Map.CAMPSITE_MAP_ID)
            StartError.Show(Lang.Get(TextId.BrokenMap));
        else
            MessageBoxHelper.ShowOkBox(TextId.NoWayThere, TextId.BrokenMap, TextId.BrokenMapOK);
    }

    /// <summary>True when the record had to be made anew from the map.</summary>
    private static bool MakeWorldInfoEffective(WorldInfo info, MapMetaData map)
    {
        Analyzer.BugTrack160Level.CheckWorldInfo();
        if (info.WorldIndex == map.WorldIndex)
        {
            if (info.FogInfo.FogValueList.HasSize(map.Width, map.Height)
                && info.ElementInfo.ElementInfoList.HasSize(map.Width, map.Height))
            {
                Analyzer.BugTrack160Level.CheckInfoWithMetaDataTrue();
                info.SetMapData(map);
                info.LiftFromWater();
                info.UnlockSysInfo.Ease(map);
                return false;
            }
            // A record that was only given its index has never been played in.
            if (info.FogInfo.FogValueList is not null || info.ElementInfo.ElementInfoList is not null)
            {
                if (map.WorldIndex == Configure.Map.CAMPSITE_MAP_ID)
                    throw SaveOutOfReachException.OfAnotherMap();
                OLogger.OError($"World {map.WorldIndex} starts again, its record has another size than its map");
                PlayerManager.ArchiveSys.SetCopyAside();
            }
        }
        info.Reset();
        info.InitWithMapData(map);
        return true;
    }
}
