using OrvoFramework.Core.Log;
using OrvoFramework.Extend;
using OrvoFramework.Game;
using OrvoFramework.Interface;
using OrvoGame.Helper;
using OrvoGame.UI;

namespace OrvoGame.World.Map;

/// <summary>
/// The stage that one world after the other stands on: a root for each layer, and the camera. Between two worlds the
/// camera takes no orders.
/// </summary>
public sealed class MapEntity : ISubstance, ITick, IDisposable
{
    private const float SurfaceSize = 600;
    private const float LayerDepth = -10;

    /// <summary>A tile's position is its middle.</summary>
    private static readonly Vector2 HalfTile = MatrixUtil.TileToWorldVector(new Vector2(0.5f));

    private readonly SceneObject _mapRoot = new("GameMap");
    private readonly SceneObject[] _layers = new SceneObject[EnumEx.Count<WorldLayerType>()];
    private readonly MapShaker _shaker = new(Host.Camera!.Object);

    public MapEntity()
    {
        var surface = _mapRoot.Add<BoxCollider>();
        (surface.Size, surface.IsGround) = (new Vector2(SurfaceSize), true);
        _mapRoot.Add<MapSigns>();
        for (var i = 0; i < _layers.Length; i++)
            _layers[i] = new SceneObject($"{(WorldLayerType)i} Layer", _mapRoot)
            {
                LocalPosition = new Vector3(0, 0, LayerDepth * i),
            };
    }

    /// <summary>A tap that no thing took; the tile may lie beside the map.</summary>
    public event Action<Vector2Int>? ClickTile;

    public int Width { get; private set; }

    public int Height { get; private set; }

    /// <summary>Where the leftmost tile lies in the world.</summary>
    public float MinX => MatrixUtil.TileIndexToWorldPos(Vector2Int.Zero).X;

    public float MaxX => MatrixUtil.TileIndexToWorldPos(LastTile).X;

    /// <summary>Null between two worlds.</summary>
    public CameraOperator? CameraOperator { get; private set; }

    /// <summary>The corners of what holds all land. An upright isle leaves much water beside it.</summary>
    public (Vector2 Min, Vector2 Max) Shores { get; private set; }

    public bool EnableDrag
    {
        get => CameraOperator is { EnableDrag: true };
        set => CameraOperator?.EnableDrag = value;
    }

    private Vector2Int LastTile => new(Width - 1, Height - 1);

    /// <summary>The view is that of the record; a new world shows the given tile at the given scale.</summary>
    public void Initialize(MapLayerInfo info, MapMetaData map, Vector2Int centerPos, float scale)
    {
        Release();
        (Width, Height) = (map.Width, map.Height);
        var tiles = map.PropertyData.Cast<MapPropertyMetaData>().Select(static tile => tile.Location);
        var land = tiles.Where(tile => map.StoneData.At(tile) > 0).Append(centerPos).ToList();
        var places = land.ConvertAll(MatrixUtil.TileIndexToWorldPos);
        Shores = (places.Aggregate(Vector2.Min), places.Aggregate(Vector2.Max));
        var limit = new CameraLimit(land);
        var view = new CameraView(info, limit, MatrixUtil.TileIndexToWorldPos(centerPos), scale);
        CameraOperator = new CameraOperator(view, _mapRoot, OnTap);
    }

    /// <summary>The world goes, and its record is left alone from now on.</summary>
    public void Release()
    {
        var camera = CameraOperator;
        CameraOperator = null;
        camera?.Dispose();
        StopShake();
    }

    public void Tick(float deltaTime)
    {
        CameraOperator?.Tick(deltaTime);
        _shaker.Tick(deltaTime);
    }

    public void Dispose()
    {
        Release();
        _mapRoot.DestroyNow();
    }

    /// <param name="finished">Always called: true on arrival, false when the move was given up or never begun.</param>
    public void MoveTo(Vector2Int tile, float size, float time, Action<bool>? finished = null) =>
        Fly(MatrixUtil.TileIndexToWorldPos(tile), size, time, finished);

    public void MoveTo(Vector3 to, float size, float time, Action<bool>? finished = null) =>
        Fly(to.AsVector2(), size, time, finished);

    public void MoveTo(Vector2Int tile, float time, Action<bool>? finished = null) =>
        Fly(MatrixUtil.TileIndexToWorldPos(tile), null, time, finished);

    public void MoveTo(Vector3 to, float time, Action<bool>? finished = null) =>
        Fly(to.AsVector2(), null, time, finished);

    /// <summary>To what the player is shown: also nearer, from where it could hardly be made out.</summary>
    public void Approach(Vector2 to, float time) =>
        Fly(to, CameraDefine.IsFar ? CameraDefine.PreferCampCameraSize : null, time, null);

    /// <param name="speed">By how much each step is shorter than the one before.</param>
    public void StartShake(Vector2 direction, float maxDistance, float speed)
    {
        if (CameraOperator is not null)
            _shaker.Start(direction, maxDistance, speed);
    }

    public void StopShake() => _shaker.Stop();

    public Vector2 ScreenToWorldPos(Vector2 screenPos) => Host.Camera!.ScreenToLocal(screenPos, _mapRoot);

    public Vector2Int GetTileIndexWithScreenPos(Vector2 screenPos) =>
        GetTileIndexWithWorldPos(ScreenToWorldPos(screenPos));

    public Vector2Int GetTileIndexWithWorldPos(Vector2 worldPos) => MatrixUtil.WorldToTileIndex(worldPos + HalfTile);

    public SceneObject GetTransform() => _mapRoot;

    public SceneObject GetLayer(WorldLayerType layer) => _layers[(int)layer];

    public void AddToLayer(WorldLayerType layer, GameEntity entity) => entity.SetParent(GetLayer(layer), false);

    private void OnTap(Vector2 point)
    {
        var tile = GetTileIndexWithScreenPos(point);
        OLogger.OInfo("TilePos : ({0}, {1})", tile.X, tile.Y);
        ClickTile?.Invoke(tile);
    }

    private void Fly(Vector2 to, float? size, float time, Action<bool>? finished)
    {
        if (CameraOperator is null)
            finished?.Invoke(false);
        else
            CameraOperator.MoveTo(to, size, time, finished);
    }
}
