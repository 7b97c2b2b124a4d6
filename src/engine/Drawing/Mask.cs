namespace Tolvan.Engine;

/// <summary>Clips everything below its object to its rectangle; masks inside masks intersect.</summary>
public sealed class Mask : Component, IPlacementListener
{
    public void OnPlacementChanged() => Host.Drawing.NoteFade(Object);

    protected override void OnEnable() => Host.Drawing.NoteFade(Object);

    protected override void OnDisable() => Host.Drawing.NoteFade(Object);
}
