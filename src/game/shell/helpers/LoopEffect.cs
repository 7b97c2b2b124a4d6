using OrvoFramework.Game;

namespace OrvoGame.Helper;

/// <summary>An effect that plays for as long as something holds. What lasts as long as its place needs none.</summary>
internal sealed class LoopEffect(Func<ParticleSfx?> play)
{
    private ParticleSfx? _playing;

    public LoopEffect(SceneObject? place, AssetUri? effect, Vector2 position = default)
        : this(() => SfxManager.PlayParticleSfx(place, effect, isLoop: true, position))
    {
    }

    public void Show(bool isShown)
    {
        if (isShown == _playing is not null)
            return;
        SfxManager.StopSfx(_playing);
        _playing = isShown ? play() : null;
    }
}
