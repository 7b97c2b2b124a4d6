using OrvoFramework.Game;

namespace OrvoGame.UI;

/// <summary>An effect that plays on a widget for as long as something holds.</summary>
internal sealed class Glow(SceneObject widget, AssetUri effect, Vector2 position = default)
{
    private ParticleSfx? _playing;

    public void Show(bool isShown)
    {
        if (isShown == _playing is not null)
            return;
        SfxManager.StopSfx(_playing);
        _playing = isShown ? SfxManager.PlayParticleSfx(widget, effect, isLoop: true, position) : null;
    }
}
