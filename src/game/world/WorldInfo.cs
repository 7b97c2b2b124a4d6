/*
 * Gathers the saved state of one world in a record of sub-records, one for each layer or system,
 * which Encode and Decode carry to and from the archive under fixed names. WorldManager prepares
 * the record before a world is built from it. One that fits its map gets SetMapData and then
 * LiftFromWater; any other is emptied by Reset and filled by InitWithMapData. The map itself is
 * only attached, never written, so it has to be set again after each Decode.
 */
using System.Diagnostics.CodeAnalysis;
using OrvoFramework.Core.Archive;
using OrvoFramework.Core.Log;
using OrvoGame.Config;
using OrvoGame.Helper;
using OrvoGame.World.Build;
using OrvoGame.World.Element;
using OrvoGame.World.Fog;
using OrvoGame.World.LootOrb;
using OrvoGame.World.Map;
using OrvoGame.World.Mission;
using OrvoGame.World.Npc;
using OrvoGame.World.Unlock;

namespace OrvoGame.World;

/// <summary>All that is saved of one world. While the world is loaded, its layers keep their records current.</summary>
public sealed class WorldInfo : IArchiveInfo
{
    /// <summary>
    /// Marks a record that belongs to no world yet; WorldManager also reports it as the current
    /// index while nothing is loaded.
    /// </summary>
    public const int NoWorld = -1;

    public WorldInfo() => Reset();

    /// <summary>
    /// Gives the record its index and nothing else. WorldManager recognises such a record by its
    /// missing fog and element lists, and fills it from the map without treating it as a damaged
    /// save.
    /// </summary>
    public WorldInfo(int worldIndex)
        : this() => WorldIndex = worldIndex;

    public int WorldIndex { get; set; }
    public int Point { get; set; }

    /// <summary>Not saved: there once the world has been loaded.</summary>
    public MapMetaData? MapData { get; private set; }

    public MapLayerInfo MapInfo { get; set; }
    public FogLayerInfo FogInfo { get; set; }
    public ElementLayerInfo ElementInfo { get; set; }
    public NpcLayerInfo NpcInfo { get; set; }
    public LootOrbLayerInfo LootOrbInfo { get; set; }
    public UnlockSystemInfo UnlockSysInfo { get; set; }
    public BuildSystemInfo BuildSysInfo { get; set; }
    public MissionSystemInfo MissionSysInfo { get; set; }

    /// <summary>
    /// Promises the compiler that these are set when Reset returns, which lets the constructor
    /// leave them to it.
    /// </summary>
    [MemberNotNull(
        nameof(MapInfo), nameof(FogInfo), nameof(ElementInfo), nameof(NpcInfo), nameof(LootOrbInfo),
        nameof(UnlockSysInfo), nameof(BuildSysInfo), nameof(MissionSysInfo))]
    public void Reset()
    {
        // The index goes too, so a record that is to be used again needs InitWithMapData
        // afterwards. MapData is left as it was.
        WorldIndex = NoWorld;
        Point = 0;
        MapInfo = new MapLayerInfo();
        FogInfo = new FogLayerInfo();
        ElementInfo = new ElementLayerInfo();
        NpcInfo = new NpcLayerInfo();
        LootOrbInfo = new LootOrbLayerInfo();
        UnlockSysInfo = new UnlockSystemInfo();
        BuildSysInfo = new BuildSystemInfo();
        MissionSysInfo = new MissionSystemInfo();
    }

    public void SetMapData(MapMetaData map)
    {
        // Taken from the map, so that record and map can't disagree about which world this is.
        WorldIndex = map.WorldIndex;
        MapData = map;
    }

    /// <summary>The world as it is before anybody has played in it.</summary>
    public void InitWithMapData(MapMetaData map)
    {
        // Expects a fresh or reset record. Fog, elements, unlocking and missions take their
        // beginnings from the map; workers, orbs, buildings and the map layer stay as Reset made
        // them.
        SetMapData(map);
        FogInfo.SetMapData(map);
        ElementInfo.SetMapData(map);
        UnlockSysInfo.SetMapData(map);
        MissionSysInfo.SetMapData(map);
    }

    /// <summary>Things whose ground the map has given up since the save wait in a bubble where the player starts.</summary>
    public void LiftFromWater()
    {
        // Needs MapData, and an element list of the map's size; WorldManager checks the size
        // before it calls.
        List<LootOrbItemInfo> things = [];
        // Every tile under a thing must have a stone value above 0. A thing on two tiles with the
        // values 1 and 0 is lifted, though half of it still has ground.
        foreach (var tile in MapData!.Tiles)
            if (ElementInfo.ElementInfoList.At(tile) is { } thing
                && ConfigManager.Element[thing.ElementID] is { } cfg // what only another version knows stays a record
                && !new Footprint(tile, cfg.Size).All(MapData.StoneData, static (land, part) => land.At(part) > 0))
            {
                things.Add(new LootOrbItemInfo(thing));
                // Cleared at its anchor tile, or the thing would be on the map and in the bubble
                // at once.
                ElementInfo.SetElementInfo(tile, null);
            }
        // Keeps an ordinary load from leaving an empty bubble behind.
        if (things.Count == 0)
            return;
        OLogger.OError($"{things.Count} things of world {WorldIndex} have no ground any more, and wait in a bubble");
        // All things share one orb, placed at the first fog entry of the map, which therefore
        // needs at least one.
        LootOrbInfo.AddLootOrb(new LootOrbInfo(MatrixUtil.TileIndexToWorldPos(MapData.FogData[0].Position), things));
    }

    public void AddPoint(int value) => Point += value;

    /// <summary>The things that don't lie on dead land, by their anchor tiles. Some may be under fog.</summary>
    public IEnumerable<(int ID, Vector2Int Tile)> GetThingsOnLivingLand()
    {
        // Null as long as the record has never been filled from a map, and then there is nothing
        // to list. As an iterator this runs only when the result is enumerated, and sees the
        // record as it is by then.
        if (ElementInfo.ElementInfoList is not { } things)
            yield break;
        foreach (var tile in new TileWalk(Vector2Int.Zero, new Vector2Int(things.GetLength(0), things.GetLength(1))))
            if (things.At(tile) is { } thing && UnlockSysInfo.GetState(tile) == UnlockState.Normal)
                yield return (thing.ElementID, tile);
    }

    /// <summary>
    /// The names are the format of the save: Decode must use the same ones, and renaming one cuts
    /// off what older saves hold under it.
    /// </summary>
    public void Encode(ArchiveEncoder encoder)
    {
        encoder.Write("WorldIndex", WorldIndex);
        encoder.Write("Point", Point);
        encoder.WriteSub("MapInfo", MapInfo);
        encoder.WriteSub("FogInfo", FogInfo);
        encoder.WriteSub("ElementInfo", ElementInfo);
        encoder.WriteSub("NpcInfo", NpcInfo);
        encoder.WriteSub("LootOrbInfo", LootOrbInfo);
        encoder.WriteSub("UnlockSysInfo", UnlockSysInfo);
        encoder.WriteSub("BuildSysInfo", BuildSysInfo);
        encoder.WriteSub("MissionSysInfo", MissionSysInfo);
    }

    /// <summary>
    /// Puts new sub-records in place of the old ones, so references taken earlier no longer belong
    /// to this record.
    /// </summary>
    public void Decode(ArchiveDecoder decoder)
    {
        WorldIndex = decoder.Read("WorldIndex", WorldIndex);
        Point = decoder.Read("Point", Point);
        MapInfo = decoder.ReadSub<MapLayerInfo>("MapInfo");
        FogInfo = decoder.ReadSub<FogLayerInfo>("FogInfo");
        ElementInfo = decoder.ReadSub<ElementLayerInfo>("ElementInfo");
        NpcInfo = decoder.ReadSub<NpcLayerInfo>("NpcInfo");
        LootOrbInfo = decoder.ReadSub<LootOrbLayerInfo>("LootOrbInfo");
        UnlockSysInfo = decoder.ReadSub<UnlockSystemInfo>("UnlockSysInfo");
        BuildSysInfo = decoder.ReadSub<BuildSystemInfo>("BuildSysInfo");
        MissionSysInfo = decoder.ReadSub<MissionSystemInfo>("MissionSysInfo");
    }
}
