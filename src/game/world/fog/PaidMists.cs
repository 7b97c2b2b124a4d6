using OrvoFramework.Game;

namespace OrvoGame.World.Fog;

/// <summary>The coloured mist that drifts over each area of the camp that can still be bought.</summary>
internal sealed class PaidMists : IDisposable
{
    private readonly Dictionary<int, ParticleSfx?> _mists = [];

    public void Play(FogLayer layer)
    {
        foreach (var (id, offer) in Configure.World.FogPaidInfo)
        {
            var uri = Configure.Effect.World.PaidMistUri[offer.BackgroundIndex - 1];
            if (layer.GetChunk(id) is { } chunk)
                _mists[id] = SfxManager.PlayParticleSfx(layer.GetTransform(), uri, true, chunk.GetCenter());
        }
    }

    /// <summary>No more of it comes; what is there thins out.</summary>
    public void Fade(int chunkID) => _mists.GetValueOrDefault(chunkID)?.GetComponent<Particles>()?.Stop();

    public void Dispose()
    {
        foreach (var mist in _mists.Values)
            SfxManager.StopSfx(mist);
        _mists.Clear();
    }
}
