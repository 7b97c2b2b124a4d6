using OrvoFramework.Game;

namespace OrvoGame.World.Build;

/// <summary>An effect that a building switches on and off.</summary>
internal sealed class LoopEffect
{
    private ParticleSfx? _sfx;

    public void Play(SceneObject? parent, AssetUri? uri, Vector2? position = null) =>
        _sfx ??= SfxManager.PlayParticleSfx(parent, uri, isLoop: true, position);

    public void Stop()
    {
        SfxManager.StopSfx(_sfx);
        _sfx = null;
    }
}
