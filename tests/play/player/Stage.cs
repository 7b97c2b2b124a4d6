using OrvoFramework.Core.Archive;
using OrvoFramework.Core.Event;
using OrvoGame;
using OrvoGame.Config;
using OrvoGame.Guide;
using OrvoGame.Home;
using OrvoGame.Home.Chain;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.World;
using OrvoGame.World.Element;
using OrvoGame.World.Element.Entity;
using OrvoGame.World.Fog;
using OrvoGame.World.Npc;

namespace Tolvan.Play;

/// <summary>Sets the scene for a test or a picture, and looks behind it. The player never does either.</summary>
public static partial class Stage
{
    private const int LawnReach = 4;

    public static GameWorld World => WorldManager.GetWorld() ?? throw new PlayException("No world is loaded.");

    public static ElementLayer Elements => World.GetElementLayer();

    /// <summary>Everything on tiles that isn't under the mist.</summary>
    public static List<ElementMainEntity> Things => Elements.Matcher.All(getLocked: true);

    public static List<BaseNpc> Workers => World.GetNpcLayer().GetNpcList();

    /// <summary>Land that is neither dead nor under the mist.</summary>
    public static List<Vector2Int> AwakeTiles => World.UnlockSys.GetAllNormalList();

    /// <summary>One who needs no tutorial.</summary>
    public static void Veteran()
    {
        GuideCheats.SkipTutorial();
        var taps = PlayerManager.GetInfo().ItemOperateGuideData;
        foreach (var counts in (ItemOperateGuideData[])[taps.InCamp, taps.InLevel, taps.InActivity])
            foreach (var (id, hint) in ConfigManager.TapGuide.GetLineList())
                counts.ItemClickGuideData[id] = counts.ItemCollectGuideData[id] = hint.OperateCount;
    }

    /// <summary>0 for nothing.</summary>
    public static int IdAt(Vector2Int tile) => Elements.GetMainElement(tile)?.ElementID ?? 0;

    public static List<Vector2Int> TilesOf(int elementId) =>
        [.. Elements.Matcher.WithID(elementId, getLocked: true).Select(static thing => thing.Location.Position)];

    /// <summary>Changes the camp's record between leaving and entering it, so nothing plays or counts.</summary>
    public static void Rebuild(Action<WorldInfo> change)
    {
        HomeManager.LeaveHome();
        change(HomeManager.GetWorldInfo());
        HomeManager.EnterHome();
    }

    /// <summary>All mist lifted and all land awake.</summary>
    public static void OpenCamp(bool keepThings) => Rebuild(info =>
    {
        foreach (var tile in info.MapData!.Tiles)
        {
            info.FogInfo.ClearFogValue(tile);
            info.UnlockSysInfo.Unlock(tile);
            if (!keepThings)
                info.ElementInfo.SetElementInfo(tile, null);
        }
    });

    /// <summary>
    /// An open, empty camp. Returns the tile in the middle of the view, which has four free ones to every side.
    /// </summary>
    public static Vector2Int Lawn(TestPlayer player)
    {
        OpenCamp(keepThings: false);
        var lawns = new List<Vector2Int>();
        foreach (var tile in World.Tiles)
            if (Elements.IsEmptyLocation(new WorldLocation(
                    tile - new Vector2Int(LawnReach, LawnReach), new Vector2Int(2 * LawnReach + 1, 2 * LawnReach + 1))))
                lawns.Add(tile);
        var middle = lawns.MinBy(tile => Vector2.DistanceSquared(tile, new Vector2(World.Width, World.Height) / 2));
        player.Step(2);
        player.LookAt(middle);
        return middle;
    }

    /// <summary>As if they had always lain there. Returns the last.</summary>
    public static ElementMainEntity Put(int elementId, params Vector2Int[] tiles) => tiles
        .Select(tile => Elements.PushElementAbsolute(new ElementInfo(elementId), tile, false, false, null))
        .ToList()[^1] ?? throw new PlayException($"{elementId} can't be put on the map.");

    public static BaseNpc Hatch(int npcId, Vector2Int tile)
    {
        var worker = World.GetNpcLayer().PushNpc(npcId, World.GetTileWorldPosWithIndex(tile), isNew: false)
            ?? throw new PlayException($"{npcId} can't be put on the map.");
        World.GetNpcLayer().AddNpcToArchive(worker.Info);
        return worker;
    }

    /// <summary>No find waits in the almanac any more; none is paid for.</summary>
    public static void ReadAlmanac() => HomeManager.GetChainInfo().GetListWithState(ChainUnlockState.New)
        .ForEach(static id => HomeManager.ChainSys.SetUnlockState(id, ChainUnlockState.Unlock));

    /// <summary>The camp has no sealed area: this makes one of a tile of its mist.</summary>
    public static void Seal(Vector2Int mist, int elementId, Vector2Int lockTile)
    {
        var (area, start) = (elementId * 10, World.BeginPos);
        EventManager.Register<PreLoadWorldEvent>(AddArea);
        Rebuild(info => info.FogInfo.FogValueList![mist.X, mist.Y] = area);
        EventManager.UnRegister<PreLoadWorldEvent>(AddArea);

        void AddArea(PreLoadWorldEvent loading)
        {
            var areas = World.GetMapData().FogData;
            areas[area] = Area(area, "", lockTile, FogChunkType.Mask);
            areas[0] = Area(0, $"{area}", start, FogChunkType.Normal);
        }

        static MapFogMetaData Area(int value, string borders, Vector2Int tile, FogChunkType type)
        {
            var file = new ArchiveWriteStream();
            file.WriteInt32(value);
            file.WriteString(borders);
            file.WriteVector2Int(tile);
            file.WriteInt8((byte)type);
            return new MapFogMetaData(new ArchiveReadStream(file.GetRawBuffer()));
        }
    }

    /// <summary>All that a restart must keep, as a text.</summary>
    public static string Owned() => string.Join(' ', Census(HomeManager.GetWorldInfo()))
        + string.Join(' ', Enum.GetValues<CurrencyType>().Select(PlayerManager.GetCurrency))
        + $" light {HomeManager.GetDragonPower()} stars {HomeManager.GetStarCount()}";

    /// <summary>How many of each id a record holds: on tiles, in orbs, as workers and in their hands.</summary>
    public static SortedDictionary<int, int> Census(WorldInfo info)
    {
        var counts = new SortedDictionary<int, int>();
        void Count(int id, int count) => counts[id] = counts.GetValueOrDefault(id) + count;

        foreach (var thing in info.ElementInfo.ElementInfoList!.OfType<ElementInfo>())
            Count(thing.ElementID, 1);
        foreach (var item in info.LootOrbInfo.LootOrbInfoList.SelectMany(static orb => orb.ItemList))
            Count(item.ID, 1);
        foreach (var worker in info.NpcInfo.NpcInfoList)
        {
            Count(worker.ID, 1);
            if (worker.CarryID != 0)
                Count(worker.CarryID, worker.CarryCount);
        }

        return counts;
    }
}
