namespace Tolvan.Play.Tests;

/// <summary>A new game in the camp, for each test.</summary>
public abstract class PlayTest : IDisposable
{
    protected TestPlayer Player { get; } = new();

    public void Dispose() => Player.Dispose();
}
