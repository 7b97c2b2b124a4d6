using OrvoGame.World.Fog;

namespace OrvoGame.UI.World;

/// <summary>Hangs over a closed area that borders open land, and opens it.</summary>
public abstract class WorldFogChunkUI : SceneUI
{
    protected FogChunk Chunk { get; private set; } = null!;

    protected bool IsUnlocking { get; private set; }

    /// <summary>Only the first call counts.</summary>
    public void Unlock()
    {
        if (IsUnlocking)
            return;
        IsUnlocking = true;
        OnUnlock();
    }

    protected override void OnOpen(object?[] paramsList) => Chunk = (FogChunk)paramsList[0]!;

    protected abstract void OnUnlock();
}
