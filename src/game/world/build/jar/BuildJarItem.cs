/*
 * Runs one jar: it shows an entry and a glass effect, counts its time down and takes itself off
 * the map when that runs out. A player who pays the price breaks it, which puts the content on the
 * jar's tile. Tile, time and price live in the record, so progress carries over into a save.
 */
using OrvoFramework.Core.Async.Timer;
using OrvoFramework.Game;
using OrvoGame.Helper;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.UI;
using OrvoGame.UI.World;
using OrvoGame.World.Element;
using OrvoGame.World.Element.Entity;

namespace OrvoGame.World.Build.Item;

/// <summary>A thing under glass, to be had for gems until its time is up.</summary>
public sealed class BuildJarItem(ElementBuildEntity entity, ElementInfo info) : BuildBaseItem(entity)
{
    private readonly Metronome _second = new();
    private WorldJarEntryUI? _jarUI;

    public BuildJarInfo Info { get; } = info.JarInfo;

    /// <summary>The element inside.</summary>
    public int ContentID => Param;

    /// <summary>
    /// Time can fall below zero while the player is away, so the result is held at zero; fractions
    /// are cut off.
    /// </summary>
    public int GetRemainTime() => (int)Math.Max(Info.Time, 0);

    public int GetPrice() => Info.Price;

    /// <summary>
    /// Gems and content change hands at once, and the glass breaks over the content: nothing can come between.
    /// False when the gems are too few.
    /// </summary>
    public bool Break()
    {
        // Life is checked first, so a jar that is already gone takes no gems.
        if (!IsAlive || !PlayerManager.CostCurrency(CurrencyType.Gem, Info.Price))
            return false;
        var jar = GetBuild();
        // Read while the jar still stands, as the content starts from this spot.
        var position = jar.Position;
        // The jar leaves first, so that its tile is free for the content.
        jar.PopSelf();
        var content = jar.GetLayer().PushElement(ContentID, jar.Location.Position, true, true, position);
        Analyzer.ActGemCost.UnlockJar(Info.Price, ContentID);
        AudioManager.PlaySound(Configure.Audio.World.JarBreakUri);
        SfxManager.PlayParticleSfx(
            jar.GetWorld().GetMapLayer(WorldLayerType.ElementFront), WorldHelper.GetElementJarBreakUri(jar),
            position: position + GlassOffset);
        content?.Actor.Quiver();
        return true;
    }

    public override void SetPosition(Vector2Int position) => Info.Position = position;

    public override void OnPushBuild(bool isNew)
    {
        var jar = GetBuild();
        // Done for new and saved jars alike, since neither the entry nor the effect is part of the
        // record.
        _jarUI = SceneHelper.OpenUI<WorldJarEntryUI>(jar, WorldHelper.GetElementEntryUIOffset(jar), this);
        SfxManager.PlayParticleSfx(
            jar.FindChild("base"), WorldHelper.GetElementJarUri(jar), isLoop: true, GlassOffset);
    }

    public override void Tick(float deltaTime)
    {
        if (_second.Tick(deltaTime) && --Info.Time <= 0)
            GetBuild().PopSelf();
    }

    /// <summary>
    /// Only the time is lowered here; the jar goes at the next counted second. With 20 left and 50
    /// away it stands at -30, and the next count finds it below zero.
    /// </summary>
    public override void OnOffline(long seconds) => Info.Time -= seconds;

    public override void Dispose()
    {
        UIManager.CloseUI(_jarUI);
        base.Dispose();
    }

    private Vector2 GlassOffset => WorldHelper.GetElementJarOffset(GetBuild()).AsVector2();
}
