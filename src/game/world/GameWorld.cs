using OrvoFramework.Core.Async.Timer;
using OrvoFramework.Core.Event;
using OrvoFramework.Interface;
using OrvoGame.Helper;
using OrvoGame.Player.Currency;
using OrvoGame.World.Build;
using OrvoGame.World.Element;
using OrvoGame.World.Floating;
using OrvoGame.World.Fog;
using OrvoGame.World.LootOrb;
using OrvoGame.World.Map;
using OrvoGame.World.Mission;
using OrvoGame.World.Npc;
using OrvoGame.World.Remind;
using OrvoGame.World.Stone;
using OrvoGame.World.Unlock;
using OrvoGame.World.Work;

namespace OrvoGame.World;

/// <summary>
/// One loaded world, whether camp, level or event: a grid with its layers and systems. The layers are null once it is
/// disposed.
/// </summary>
public sealed class GameWorld : ITick, IDisposable
{
    /// <summary>Seconds for which a deed is left to itself before anybody speaks of it.</summary>
    private const float Breather = 0.7f;

    /// <summary>Seconds that the world stands still before they count as time away.</summary>
    private const int LongPause = 60;

    private readonly WorldInfo _info;
    private readonly MapMetaData _mapData;
    private readonly MapEntity _map = WorldManager.GetMap();
    private StoneLayer _stoneLayer;
    private FogLayer _fogLayer;
    private ElementLayer _elementLayer;
    private NpcLayer _npcLayer;
    private LootOrbLayer _lootOrbLayer;
    private readonly Metronome _timeAway = new(LongPause);
    private bool _isPause;
    private bool _isHushed;
    private float _calm = Breather;

    /// <param name="info">With its map.</param>
    /// <param name="scale">Of the view, unless the record remembers one.</param>
    public GameWorld(WorldInfo info, float scale)
    {
        _info = info;
        _mapData = info.MapData!;
        RemindSys = new RemindSystem(this);
        UnlockSys = new UnlockSystem(this);
        BuildSys = new BuildSystem(this);
        WorkSys = new WorkSystem(this);
        FloatingSys = new FloatingSystem(this);
        MissionSys = new MissionSystem(this);
        _stoneLayer = new StoneLayer(this);
        _elementLayer = new ElementLayer(this);
        _lootOrbLayer = new LootOrbLayer(this);
        _fogLayer = new FogLayer(this);
        _npcLayer = new NpcLayer(this);
        TipsSys = new WorldTipsSystem(this);
        _map.Initialize(info.MapInfo, _mapData, BeginPos, scale);
        _map.ClickTile += OnClickTileEvent;
    }

    /// <summary>Until it is disposed.</summary>
    public bool IsValid { get; private set; } = true;

    /// <summary>Nothing has just merged, flown in, woken up or come out of the mist: somebody may speak.</summary>
    public bool IsCalm => _calm >= Breather;

    public int WorldIndex => _mapData.WorldIndex;
    public int Width => _mapData.Width;
    public int Height => _mapData.Height;

    /// <summary>Where the player starts.</summary>
    public Vector2Int BeginPos => _mapData.FogData[0].Position;

    /// <summary>All of the grid, water too.</summary>
    public TileWalk Tiles => _mapData.Tiles;

    public RemindSystem RemindSys { get; }
    public UnlockSystem UnlockSys { get; }
    public BuildSystem BuildSys { get; }
    public WorkSystem WorkSys { get; }
    public FloatingSystem FloatingSys { get; }
    public MissionSystem MissionSys { get; }
    public WorldTipsSystem TipsSys { get; }

    public void Generate(bool isNewWorld)
    {
        _fogLayer.Generate();
        UnlockSys.Generate();
        _stoneLayer.Generate();
        _npcLayer.Generate();
        Analyzer.BugTrack160Level.GenerateElement();
        _elementLayer.Generate();
        _lootOrbLayer.Generate();
        FloatingSys.Generate();
        _fogLayer.OpenChunkListUI();
        MissionSys.Generate();
        if (!isNewWorld)
            return;
        MissionSys.CheckNewMissionHaveType();
        FloatingSys.DeliverAtOnce();
    }

    public void Tick(float deltaTime)
    {
        _map.Tick(deltaTime);
        TipsSys.Tick(deltaTime);
        _calm += deltaTime;
        if (_isPause)
        {
            // Whoever leaves a window open finds the camp as after any other time away.
            if (_timeAway.Tick(deltaTime) && WorldIndex == Configure.Map.CAMPSITE_MAP_ID)
            {
                ApplyOfflineTime(LongPause);
                // Jars wait for whoever is looking for the gems.
                foreach (var jar in BuildSys.JarContainer.GetBuildList())
                    jar.Info.Time += LongPause;
            }
            return;
        }
        if (_isHushed)
            _npcLayer.TickSteps(deltaTime);
        ReadOnlySpan<ITick> parts = _isHushed
            ? [_lootOrbLayer, _elementLayer, UnlockSys]
            :
            [
                _lootOrbLayer, _npcLayer, _elementLayer,
                UnlockSys, BuildSys, WorkSys, FloatingSys, MissionSys, RemindSys,
            ];
        foreach (var part in parts)
            if (IsValid)
                part.Tick(deltaTime);
    }

    public void Dispose()
    {
        TouchSystem.Instance.ForgetFingers(); // else one of two would take up its thing anew, after the record is whole
        _map.Release();
        Archive();
        Guard.Run(RemindSys.Dispose);
        Guard.Run(TipsSys.Dispose);
        DisposeLayer(ref _npcLayer);
        DisposeLayer(ref _fogLayer);
        DisposeLayer(ref _lootOrbLayer);
        DisposeLayer(ref _elementLayer);
        DisposeLayer(ref _stoneLayer);
        Guard.Run(MissionSys.Dispose);
        Guard.Run(FloatingSys.Dispose);
        Guard.Run(WorkSys.Dispose);
        Guard.Run(BuildSys.Dispose);
        Guard.Run(UnlockSys.Dispose);
        _map.ClickTile -= OnClickTileEvent;
        IsValid = false;
    }

    /// <summary>Before a save: the record gets what is off its tile or in the air at this moment.</summary>
    public void Archive()
    {
        if (_elementLayer is null)
            return;
        _elementLayer.Archive();
        UnlockSys.Archive();
    }

    public void ApplyOfflineTime(long seconds)
    {
        BuildSys.OnOffline(seconds);
        _elementLayer?.OnOffline(seconds);
    }

    /// <summary>The view still moves and taps still arrive.</summary>
    public void Pause(bool isPause)
    {
        _isPause = isPause;
        _timeAway.Restart();
        HoldWorkers();
    }

    public bool IsPause() => _isPause;

    /// <summary>Workers and parcels wait, while whatever is under way comes to its end.</summary>
    public void Hush(bool isHushed)
    {
        _isHushed = isHushed;
        HoldWorkers();
    }

    /// <summary>Something is to be seen: the calm begins anew.</summary>
    public void Stir() => _calm = 0;

    /// <summary>Ground that is out of the fog, dead or not.</summary>
    public bool HasData(Vector2Int position) => _mapData.StoneData.At(position) > 0 && !IsFogPosition(position);

    public bool IsValidPosition(Vector2Int position) => (uint)position.X < Width && (uint)position.Y < Height;

    public bool IsValidLocation(WorldLocation location) => location.ForeachFalse(IsValidPosition);

    /// <summary>True off the map, too.</summary>
    public bool IsFogPosition(Vector2Int position) => _fogLayer?.IsFogPosition(position) != false;

    public bool IsHedgePosition(Vector2Int position) => _fogLayer.IsHedgePosition(position);

    public bool IsFogPaidPosition(Vector2Int position) => _fogLayer.IsFogPaidPosition(position);

    public Vector2 GetTileWorldPosWithIndex(Vector2Int position) => MatrixUtil.TileIndexToWorldPos(position);

    public Vector2Int GetTileIndexWithScreenPos(Vector2 screenPos) => _map.GetTileIndexWithScreenPos(screenPos);

    public Vector2Int GetTileIndexWithWorldPos(Vector2 worldPos) => _map.GetTileIndexWithWorldPos(worldPos);

    /// <summary>Snapped to the tile.</summary>
    public Vector2 GetWorldPositionWithScreenPos(Vector2 screenPos) =>
        GetTileWorldPosWithIndex(GetTileIndexWithScreenPos(screenPos));

    public Vector2Int GetScreenCenterTileIndex() =>
        GetTileIndexWithScreenPos(new Vector2(Host.Screen.Width, Host.Screen.Height) / 2);

    public Vector2 GetScreenCenterToWorldPosition() => GetTileWorldPosWithIndex(GetScreenCenterTileIndex());

    public MapEntity GetMap() => _map;

    public SceneObject GetMapLayer(WorldLayerType type) => _map.GetLayer(type);

    public MapMetaData GetMapData() => _mapData;

    public StoneLayer GetStoneLayer() => _stoneLayer;

    public FogLayer GetFogLayer() => _fogLayer;

    public ElementLayer GetElementLayer() => _elementLayer;

    public NpcLayer GetNpcLayer() => _npcLayer;

    public LootOrbLayer GetLootOrbLayer() => _lootOrbLayer;

    // Layers and systems fetch their records once, when they are made: the next world may be loaded on the same
    // WorldInfo before this one has ended.
    public FogLayerInfo GetFogLayerInfo() => _info.FogInfo;

    public ElementLayerInfo GetElementLayerInfo() => _info.ElementInfo;

    public NpcLayerInfo GetNpcLayerInfo() => _info.NpcInfo;

    public LootOrbLayerInfo GetLootOrbInfo() => _info.LootOrbInfo;

    public UnlockSystemInfo GetUnlockSystemInfo() => _info.UnlockSysInfo;

    public BuildSystemInfo GetBuildSystemInfo() => _info.BuildSysInfo;

    public MissionSystemInfo GetMissionSystemInfo() => _info.MissionSysInfo;

    public int GetPoint() => _info.Point;

    public void AddPoint(int value, Vector2Int? tilePos)
    {
        if (value == 0)
            return;
        _info.AddPoint(value);
        EventManager.SendGuarded(new WorldPointChangedEvent(WorldIndex, _info.Point, value, tilePos));
    }

    /// <summary>Answers with what the player got; what the stores can't hold stays on the tile as a pile.</summary>
    public int AddCurrencyFromWorld(Vector2Int position, CurrencySourceType source, CurrencyType type, int value) =>
        WorldPayout.Give(this, position, source, type, value);

    public void AddPile(CurrencyType type, int value, Vector2Int position) =>
        WorldPayout.AddPile(this, type, value, position);

    private static void DisposeLayer<T>(ref T layer)
        where T : WorldBaseLayer
    {
        Guard.Run(layer.Dispose);
        layer = null!;
    }

    private void HoldWorkers() => _npcLayer?.Hold(_isPause || _isHushed);

    private void OnClickTileEvent(Vector2Int position)
    {
        ReadOnlySpan<WorldBaseLayer> layers = [_fogLayer, _npcLayer, _elementLayer, _stoneLayer];
        foreach (var layer in layers)
            if (layer.OnTileClick(position))
                return;
    }
}
