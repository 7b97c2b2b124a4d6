using OrvoFramework.Game;

namespace Tolvan.Play.Tests;

/// <summary>A new game in the camp, for each test; without a server.</summary>
public abstract class PlayTest(TestPlayer? player = null) : IDisposable
{
    protected TestPlayer Player { get; } = player ?? new();

    protected static bool IsHeard(AssetUri sound) =>
        Host.Sound.Sounding.Any(heard => heard.Event == Host.Sound.Find($"event:/{sound.AssetPath}/{sound.AssetName}"));

    public void Dispose() => Player.Dispose();
}
