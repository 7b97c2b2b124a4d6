using OrvoFramework.Core;

namespace OrvoFramework.Game;

/// <summary>The game services, in the order in which they depend on each other.</summary>
public static class OrvoGameManager
{
    public static bool Startup()
    {
        return OrvoCoreManager.Start(nameof(DataManager), DataManager.Startup)
            && OrvoCoreManager.Start(nameof(AssetManager), AssetManager.Startup)
            && OrvoCoreManager.Start(nameof(AudioManager), AudioManager.Startup)
            && OrvoCoreManager.Start(nameof(SfxManager), SfxManager.Startup)
            && OrvoCoreManager.Start(nameof(UIManager), UIManager.Startup);
    }

    public static void Tick(float deltaTime)
    {
        AudioManager.Tick(deltaTime);
        SfxManager.Tick(deltaTime);
        UIManager.Tick(deltaTime);
    }

    public static void Shutdown()
    {
        UIManager.Shutdown();
        SfxManager.Shutdown();
        AudioManager.Shutdown();
        AssetManager.Shutdown();
        DataManager.Shutdown();
    }
}
