using OrvoFramework.Game;
using OrvoGame.Config;
using Resource;

namespace OrvoGame.Tests;

/// <summary>A headless engine with the game's own content.</summary>
public abstract class GameTest
{
    protected GameTest()
    {
        Host.Start(new HostSetup { Clock = Clock, IsDevelopment = true });
        AssetManager.Startup();
        DataManager.Startup();
    }

    protected HandClock Clock { get; } = new();

    /// <summary>All real tables, as after the loading screen.</summary>
    protected static bool LoadTables()
    {
        AssetManager.CreateDataSync(ResDefine.DataCfg.LangOb);
        foreach (var field in typeof(ResDefine.DataCfg).GetFields())
            if (field.GetValue(null) is AssetUri uri)
                DataManager.Load(uri, null);
        return ConfigManager.ParseConfig();
    }
}
