using OrvoFramework.Game;
using OrvoGame.Helper;

namespace OrvoGame.World.Fog;

/// <summary>The cloud over one tile.</summary>
public sealed class FogEntity : WorldBaseEntity
{
    private const float LiftSeconds = 0.1f;
    private const float LiftHeight = 0.2f;

    private readonly FogLayer _layer;
    private readonly SceneObject _cloud;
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
        ShowLift(0);
    }

    public WorldLocation Location { get; }

    /// <summary>Its look, and so its pool.</summary>
    public int FogTypeID { get; }

    public int FogValue { get; }

    /// <summary>Its chunk is opening: the tile counts as open already.</summary>
    public bool IsUnlocking { get; set; }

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
    }
}
