using OrvoFramework.Core.Event;
using OrvoGame.Config;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Home.Daily;
using OrvoGame.World.LootOrb;
using OrvoGame.World.Mission;

namespace OrvoGame.DataHandler;

/// <summary>Draws the tasks of a day, and pays for them and for their stars.</summary>
public static class DailyTaskDataHandler
{
    private const int AreasPerRow = 10;

    private static DailyTaskSystem Tasks => HomeManager.DailyTaskSys;

    private static DailyTaskInfo Info => HomeManager.GetDailyTaskInfo();

    public static void GetNewMissions(DailyTaskInfo dailyTaskInfo)
    {
        dailyTaskInfo.RefreshNewDay();
        var areas = CountCampAreas();
        dailyTaskInfo.Missions =
            [.. Enumerable.Range(0, ConfigManager.DailyTask.LineCount).Select(index => GetMission(index, areas))];
    }

    /// <summary>Gives a task that is done its reward and its star, once.</summary>
    public static void ClaimMission(int index)
    {
        if (!Tasks.CanClaimTask(index))
            return;
        var mission = Tasks.GetMissions()[index]!;
        Info.CompleteMission(index);
        Info.WeeklyActivity++;
        HomeManager.PushOrb(mission.Reward, 1, TextId.TaskReward, LootOrbQuality.Level2, false);
        EventManager.SendGuarded<DailyTaskCompleteEvent>();
        EventManager.SendGuarded<DailyTaskStateChangedEvent>();
        Analyzer.ActDailyTask.ProgressReward(Tasks.GetCountOfCompletedMission(), Tasks.GetWeeklyActivity());
        Analyzer.ActDailyTask.CollectDailyTask(mission.ID);
    }

    /// <summary>What a chest holds: the more of the camp is open, the better.</summary>
    public static int GetTierReward(int tier)
    {
        var rows = ConfigManager.DailyActiveTask;
        return rows[Math.Min(CountCampAreas() / AreasPerRow + 1, rows.LineCount)]!.RewardList[tier];
    }

    /// <summary>False when the stars are too few or the chest is taken.</summary>
    public static bool ClaimTier(int tier)
    {
        if (!Tasks.CanClaimTier(tier))
            return false;
        var reward = GetTierReward(tier);
        Info.GetReward(tier);
        HomeManager.PushOrb(reward, 1, TextId.StarGift, LootOrbQuality.Level2, false);
        EventManager.SendGuarded<DailyTaskStateChangedEvent>();
        Analyzer.ActDailyTask.CollectReward(tier, reward);
        return true;
    }

    /// <summary>Null when the player is ready for none of the slot's tasks.</summary>
    private static MissionInfo? GetMission(int index, int areas)
    {
        var row = ConfigManager.DailyTask[index + 1]!;
        var weights = (row.Missions ?? [])
            .Select(static id => new MissionInfo(Configure.Mission.DAILYTASK_MISSION_INDEX, id))
            .Zip(row.Weights ?? [])
            .Where(pair => pair.First.Mist <= areas && !pair.First.FindsNoRoom())
            .ToDictionary();
        return MiscHelper.DrawByWeight([.. weights.Keys], mission => weights[mission]);
    }

    /// <summary>From the camp's record: a day may begin while a level or the level map is shown.</summary>
    private static int CountCampAreas() => HomeManager.GetWorldInfo().FogInfo is { FogValueList: not null } fog
        ? fog.GetUnlockFreeFogChunkCount() + fog.GetUnlockPaidFogChunkCount()
        : 0;
}
