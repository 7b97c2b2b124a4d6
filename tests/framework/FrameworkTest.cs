namespace OrvoFramework.Tests;

/// <summary>
/// A fresh headless engine for every test. Fields are set before it starts: make scene objects in the constructor.
/// </summary>
public abstract class FrameworkTest
{
    protected FrameworkTest() =>
        Host.Start(new HostSetup
        {
            Clock = Clock, Folders = TestContent.Folders, IsDevelopment = true, WantsDeveloperTools = true,
        });

    protected HandClock Clock { get; } = new();
}
