using OrvoFramework.Game;

namespace OrvoFramework.Core.Motion;

/// <summary>Its master, and all motions on it, are gone at the end of the frame.</summary>
public sealed class DestroyMotion : BaseMotion
{
    public override void Enter() => AssetManager.DeleteAsset(Master);
}
