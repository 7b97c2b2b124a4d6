using OrvoFramework.Core.Event;
using OrvoGame.Config;
using OrvoGame.Player;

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
            stars += camp.MissionSysInfo.MissionList[slot] is { } mission
                ? mission.ID - first
                : ConfigManager.Mission.GetKeyList().Count(id => id >= first && id < first + MaxMissionsInSlot);
        }
        return stars;
    }

    public int GetLevelMissionStar() => PlayerManager.GetLevelInfo().MapInfo.LevelMapItemInfos.Sum(static level =>
        ConfigManager.Level[level.Key] is not { } row ? 0
        : row.DetailID > Configure.Level.NORMAL_LEVEL_BORDER
            ? Math.Min((int)level.Value.PassCount, Configure.Level.MAX_CHALLENGE_COUNT)
            : level.Value.MissionCompleteCount());

    private static void OnProgressChanged(BaseEvent evt) => EventManager.Send<KeyStateChangedEvent>();
}
