namespace Tolvan.Play.Tests;

/// <summary>A new game in the camp, for each test; without a server.</summary>
public abstract class PlayTest(TestPlayer? player = null) : IDisposable
{
    protected TestPlayer Player { get; } = player ?? new();

    public void Dispose() => Player.Dispose();
}
