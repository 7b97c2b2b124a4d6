using System.Diagnostics.CodeAnalysis;

namespace Tolvan.Engine;

/// <summary>Anything the engine can destroy while others still hold it: scene objects, components, assets.</summary>
public abstract class EngineObject
{
    private static int _lastId;

    public int Id { get; } = Interlocked.Increment(ref _lastId);

    public bool IsDestroyed { get; internal set; }
}

public static class EngineObjectExtensions
{
    /// <summary>The one test for "neither missing nor destroyed".</summary>
    public static bool Exists([NotNullWhen(true)] this EngineObject? item) => item is { IsDestroyed: false };
}
