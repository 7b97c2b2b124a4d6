using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.Player.Currency;
using OrvoGame.World;
using Resource;

namespace OrvoGame.Helper;

/// <summary>Materials, effects and where things are placed.</summary>
public static partial class MiscHelper
{
    private static Material? _spriteGray;
    private static Material? _spriteNormal;
    private static Material? _spriteHsv;
    private static Material? _pureColor;

    public static void LoadMaterial()
    {
        _spriteGray = AssetManager.CreateAssetSync<Material>(ResDefine.Material.SpriteGray);
        _spriteNormal = AssetManager.CreateAssetSync<Material>(ResDefine.Material.SpriteDefault);
        _spriteHsv = AssetManager.CreateAssetSync<Material>(ResDefine.Material.OrvoSpriteHsv);
        _pureColor = AssetManager.CreateAssetSync<Material>(ResDefine.Material.Purecolor);
    }

    public static void EnableGray(SpriteRenderer? renderer, bool enabled, Color? color = null) =>
        SetMaterial(renderer, enabled ? _spriteGray : _spriteNormal, color);

    /// <summary>The colour holds the shifts of hue, saturation and value.</summary>
    public static void EnableHSV(SpriteRenderer? renderer, bool enabled, Color color) =>
        SetMaterial(renderer, enabled ? _spriteHsv : _spriteNormal, enabled ? color : Color.White);

    /// <summary>The picture's outline filled with the colour.</summary>
    public static void EnablePure(Image? image, bool enabled, Color? color = null) =>
        SetMaterial(image, enabled ? _pureColor : null, color);

    /// <summary>What the effect leaves behind moves along with another object.</summary>
    public static void ChangeParticleCustomSpace(BaseSfx sfx, SceneObject customSpace)
    {
        var systems = new List<Particles>();
        sfx.GetTransform().GetAll(systems);
        foreach (var system in systems)
            if (system.Space != ParticleSpace.Local)
                system.MoveWith(customSpace);
    }

    /// <summary>Behind the widget, which is lifted over it.</summary>
    public static ParticleSfx? PlayParticleSfxBack(
        SceneObject parent, AssetUri uri, bool isLoop = false, int gap = 10, Vector2? position = null,
        Action? finished = null) =>
        PlayLifted(parent, uri, isLoop, gap, 1, position, finished);

    /// <inheritdoc cref="PlayParticleSfxBack"/>
    public static ParticleSfx? PlayParticleSfxMid(
        SceneObject parent, AssetUri uri, bool isLoop = false, int gap = 20, Vector2? position = null,
        Action? finished = null) =>
        PlayLifted(parent, uri, isLoop, gap, 10, position, finished);

    public static void PlayShopNewItemSfx(GameEntity? entity) => SfxManager.PlayParticleSfxAsync(
        entity?.GetTransform(),
        new AssetUri("sfx/common", "eff_common_reward"),
        static sfx => EngineHelper.AddSortingOrder(sfx.GetTransform(), -1),
        position: new Vector2(-0.1f, 0.2f));

    /// <summary>Lets a background reach the ends of taller screens than it was drawn for.</summary>
    public static void FixedBackgroundScale(SceneObject bgTrans, float ratioBg)
    {
        var ratio = (float)Host.Screen.Height / Host.Screen.Width;
        if (ratio > ratioBg)
            bgTrans.LocalScale = new Vector3(ratio / ratioBg);
    }

    /// <summary>From the corner tile to the middle of what a thing covers.</summary>
    public static Vector2 GetOffset(Vector2Int size) => size switch
    {
        (2, 1) => new Vector2(1, 0.5f),
        (2, 2) => new Vector2(1.4f, 0),
        _ => Vector2.Zero,
    };

    public static AssetUri? GetCurrencyUri(CurrencyType curType) =>
        Enum.IsDefined(curType) ? WorldHelper.GetCurrencyTypeIcon(curType) : null;

    /// <summary>The free place nearest to the middle of the view, or else the middle; the camera goes there.</summary>
    public static Vector2Int FindPositionOnGetNewItem(Vector2Int size)
    {
        var world = WorldManager.GetWorld()!;
        var tile = FindRoomInView(size) ?? world.GetScreenCenterTileIndex();
        world.GetMap().MoveTo(tile, 0.5f);
        return tile;
    }

    /// <summary>The free place nearest to the middle of the view.</summary>
    public static Vector2Int? FindRoomInView(Vector2Int size) => WorldManager.GetWorld() is { } world
        ? world.GetElementLayer().Locater.FindRoom(world.GetScreenCenterTileIndex(), size)
        : null;

    private static void SetMaterial(Drawable? target, Material? material, Color? color)
    {
        if (!target.Exists())
            return;
        target.Material = material;
        target.Color = color ?? target.Color;
    }

    private static ParticleSfx? PlayLifted(
        SceneObject parent, AssetUri uri, bool isLoop, int gap, int order, Vector2? position, Action? finished)
    {
        UIHelper.AddCanvasLayer(parent, EngineHelper.GetSortingOrderUpper(parent) + gap);
        var sfx = SfxManager.PlayParticleSfx(parent, uri, isLoop, position, finished);
        EngineHelper.AddSortingOrder(sfx?.GetTransform(), order - gap);
        return sfx;
    }
}
