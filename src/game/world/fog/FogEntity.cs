using OrvoFramework.Game;
using OrvoGame.Config;
using OrvoGame.Helper;
using OrvoGame.World.Unlock;

namespace OrvoGame.World.Fog;

/// <summary>The cloud over one tile.</summary>
public sealed class FogEntity : WorldBaseEntity
{
    private const float LiftSeconds = 0.1f;
    private const float LiftHeight = 0.2f;

    private readonly FogLayer _layer;
    private readonly SceneObject _cloud;

    /// <summary>What can be seen over a hedge; clouds have none.</summary>
    private readonly SceneObject? _inside;
    private Tween? _lift;

    public FogEntity(string name, SceneObject trans, Vector2Int position, FogLayer layer, int fogTypeID, int fogValue)
        : base(name, trans, isPooled: true)
    {
        Location = new WorldLocation(position);
        FogTypeID = fogTypeID;
        FogValue = fogValue;
        IsAttachLayer = true;
        _layer = layer;
        _cloud = FindChild("base")!;
        _inside = FindChild("inside");
        ShowLift(0);
    }

    public WorldLocation Location { get; }

    /// <summary>Its look, and so its pool.</summary>
    public int FogTypeID { get; }

    public int FogValue { get; }

    /// <summary>Its chunk is opening: the tile counts as open already.</summary>
    public bool IsUnlocking { get; set; }

    /// <param name="elementID">What the map has there, or 0.</param>
    public void ShowInside(int elementID, UnlockState state)
    {
        if (_inside is null)
            return;
        var element = ConfigManager.Element[elementID];
        _inside.SetActive(element is not null);
        if (element is null)
            return;
        var picture = FindChild("inside/picture")!.Get<SpriteRenderer>()!;
        picture.Sprite = AssetManager.CreateAssetSync<Sprite>(WorldHelper.FormatElementUri(element.Res));
        MiscHelper.EnableHSV(picture, state != UnlockState.Normal, Configure.World.DeadStoneColor[1]);
        // Large ones stand in the middle of their tiles.
        var middle = new Vector2(element.Size.X - 1, element.Size.Y - 1) / 2;
        _inside.LocalPosition = new Vector3(
            MatrixUtil.TileToWorldPos(middle) - MatrixUtil.TileToWorldPos(Vector2.Zero), _inside.LocalPosition.Z);
    }

    public override void Dispose()
    {
        _lift?.Stop();
        base.Dispose();
    }

    /// <summary>The cloud is blown away, and the tile is clear once its ground has settled.</summary>
    public void Unlock()
    {
        var tile = Location.Position;
        _layer.GetWorld().Stir();
        AudioManager.PlaySound(Configure.Audio.World.StoneUnlockUri);
        if (_layer.GetWorld().GetStoneLayer().GetStone(tile) is not { } stone)
        {
            _layer.UnlockPosition(tile);
            return;
        }
        WorldHelper.PlayUnlockStoneAnimation(stone.Position);
        stone.Popup(() => _layer.UnlockPosition(tile));
        _lift = Tween.On(_cloud).Value(static () => 0, ShowLift, 1, LiftSeconds);
    }

    protected override float GetZOrder(Vector2 position) => _layer.GetZOrder(Location.Position);

    private void ShowLift(float part)
    {
        _cloud.LocalPosition = new Vector3(0, LiftHeight * part, 0);
        _cloud.Get<SpriteRenderer>()!.Color = Color.White.WithAlpha(1 - part);
        if (part > 0)
            _inside?.SetActive(false);
    }
}
