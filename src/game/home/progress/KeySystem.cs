using OrvoFramework.Core.Event;
using OrvoGame.Config;
using OrvoGame.Level;

namespace OrvoGame.Home;

/// <summary>Keys open the mist. They are never spent: their count follows from stars and dragon power.</summary>
public sealed class KeySystem : IDisposable
{
    /// <summary>The missions of a slot have the ids from slot times this, plus one, on.</summary>
    private const int MissionIdStep = 10000;
    private const int MaxMissionsInSlot = 5000;
    private const int StarSlotCount = 3;

    private readonly Subscriptions _events = new();

    public KeySystem()
    {
        _events.On<DragonPowerChangedEvent>(OnProgressChanged);
        _events.On<StarCountChangedEvent>(OnProgressChanged);
    }

    public void Dispose() => _events.Dispose();

    public int GetKeyCount() => Math.Max(HomeManager.GetKeyCount(), GetNewKeyCount());

    /// <summary>The steps of the camp's growth that are reached, up to the first that isn't.</summary>
    public int GetNewKeyCount()
    {
        var count = 0;
        while (ConfigManager.Exp[count + 1] is { } step
            && step.Star <= HomeManager.GetStarCount()
            && step.Dragon <= HomeManager.GetDragonPower())
            count++;
        return count;
    }

    public int GetCampMissionStar()
    {
        var camp = HomeManager.GetWorldInfo();
        if (camp.WorldIndex != Configure.Map.CAMPSITE_MAP_ID)
            return 0;
        var stars = 0;
        for (var slot = 1; slot <= StarSlotCount; slot++)
        {
            var first = slot * MissionIdStep + 1;
            stars += camp.MissionSysInfo.DoneList[slot] is { } done ? done.Length
                : camp.MissionSysInfo.MissionList[slot] is { } mission ? mission.ID - first
                : ConfigManager.Mission.GetKeyList().Count(id => id >= first && id < first + MaxMissionsInSlot);
        }
        return stars;
    }

    public int GetLevelMissionStar() => ConfigManager.Level.GetKeyList().Sum(LevelManager.GetLevelStarCount);

    private static void OnProgressChanged(BaseEvent evt) => EventManager.SendGuarded<KeyStateChangedEvent>();
}
