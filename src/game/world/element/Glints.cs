using OrvoFramework.Core.Async.Timer;
using OrvoFramework.Game;
using OrvoGame.Config;
using OrvoGame.Config.World;
using OrvoGame.Helper;

namespace OrvoGame.World.Element;

/// <summary>
/// Common things have nothing about them, but now and then one of those in view glints. However many there are, it is
/// one at a time, and nothing is left of it in between.
/// </summary>
internal sealed class Glints(ElementLayer layer) : IDisposable
{
    private const float Pause = 0.8f;

    /// <summary>Tiles to look at before the moment passes.</summary>
    private const int Looks = 6;

    private readonly Metronome _due = new(Pause);

    /// <summary>Null while it is being loaded.</summary>
    private readonly Dictionary<int, ParticleSfx?> _effects = [];

    public void Tick(float deltaTime)
    {
        if (!_due.Tick(deltaTime))
            return;
        for (var looks = Looks; looks > 0; looks--)
            if (layer.GetMainElement(AnyTileInView()) is { IsUnlocked: true } thing
                && ConfigManager.Effect[thing.Cfg.EffectID] is { IsGlint: true } effect
                && TryPlay(effect, thing.Middle))
                return;
    }

    public void Dispose()
    {
        foreach (var effect in _effects.Values)
            SfxManager.StopSfx(effect);
    }

    private Vector2Int AnyTileInView() => layer.GetTileIndexWithScreenPos(new Vector2(
        Host.Whims.Range(0f, Host.Screen.Width), Host.Whims.Range(0f, Host.Screen.Height)));

    /// <summary>Each is made once, and then played anew wherever it is wanted.</summary>
    private bool TryPlay(EffectCfgLine effect, Vector2 place)
    {
        if (_effects.TryAdd(effect.ID, null))
        {
            Make(effect, place);
            return true;
        }

        if (_effects[effect.ID] is not { } known || known.GetComponent<Particles>() is not { Count: 0 })
            return false;
        known.Position = place;
        known.Play("", isLoop: true);
        return true;
    }

    private void Make(EffectCfgLine effect, Vector2 place) => WorldHelper.PlayElementParticleSfx(
        place, true, effect.Uri, isLoop: true, callback: sfx => _effects[effect.ID] = sfx);
}
