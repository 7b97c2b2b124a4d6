namespace OrvoGame.World.Floating;

/// <summary>What drifts by in a world: so many in a bundle, so many bundles in a wave, seconds between waves.</summary>
public sealed record FloatingDescriptor(
    int ElementID, int MinCount, int MaxCount, int MinGroup, int MaxGroup, float MinInterval, float MaxInterval);
