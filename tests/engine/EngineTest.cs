namespace Tolvan.Engine.Tests;

/// <summary>
/// A fresh headless engine for every test. Fields are set before it starts: make scene objects in the constructor.
/// </summary>
public abstract class EngineTest
{
    protected EngineTest() => Host.Start(new HostSetup { Clock = Clock, Window = Window });

    protected HandClock Clock { get; } = new();

    protected HeadlessWindow Window { get; } = new();

    protected static void Step(int frames = 1, float time = 1f / 60)
    {
        for (var i = 0; i < frames; i++)
            Host.Step(time);
    }
}
