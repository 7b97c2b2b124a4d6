/*
 * Saved state of the daily tasks, as bit masks beside the task list. DailyTaskSystem decides when
 * a day or week is over: it hands Encode with DecodeDay or DecodeWeek to the store of earlier
 * terms, and starts the term afresh or closes it here when that returns false. Chests of the day
 * and of the week share one mask, so the methods for one term must leave the bits of the other
 * alone.
 */
using OrvoFramework.Core.Archive;
using OrvoGame.World.Mission;

namespace OrvoGame.Home.Daily;

public sealed class DailyTaskInfo : IArchiveInfo
{
    /// <summary>
    /// Bits 0 to 2; the week's chests, tiers 3 and 4, are reached through the complement.
    /// </summary>
    private const int DayChests = 0b00111;
    private const int AllTasks = 0b11111;

    /// <summary>A bit for each task claimed today.</summary>
    public int MissionState { get; set; }

    /// <summary>A bit for each chest taken: three of the day, two of the week.</summary>
    public int Reward { get; set; }
    public int WeeklyActivity { get; set; }
    public int LastDay { get; set; } = -1;
    public MissionInfo?[]? Missions { get; set; }

    /// <summary>The week, counted from the first day.</summary>
    public int LastTurn { get; set; } = -1;

    public bool IsCompleted(int index) => (MissionState >> index & 1) != 0;

    public void CompleteMission(int index) => MissionState |= 1 << index;

    public bool IsRewardGot(int tier) => (Reward >> tier & 1) != 0;

    public void GetReward(int tier) => Reward |= 1 << tier;

    /// <summary>
    /// With Reward 0b01011, bits 0 and 1 go and the week's bit 3 stays, which gives 0b01000.
    /// </summary>
    public void RefreshNewDay() => (MissionState, Reward) = (0, Reward & ~DayChests);

    public void RefreshNewWeek() => (WeeklyActivity, Reward) = (0, Reward & DayChests);

    /// <summary>A day that is over has nothing left to do or to take.</summary>
    public void RefreshOldDay()
    {
        // Same number of slots but all null, so nothing can be claimed; a null list becomes an
        // empty one.
        Missions = new MissionInfo?[Missions?.Length ?? 0];
        (MissionState, Reward) = (MissionState | AllTasks, Reward | DayChests);
    }

    public void Encode(ArchiveEncoder encoder)
    {
        encoder.Write("MissionState", MissionState);
        encoder.Write("Reward", Reward);
        encoder.Write("WeeklyActivity", WeeklyActivity);
        encoder.Write("LastDay", LastDay);
        encoder.WriteSubArray("Missions", Missions);
        encoder.Write("LastTurn", LastTurn);
    }

    public void Decode(ArchiveDecoder decoder)
    {
        DecodeDay(decoder);
        DecodeWeek(decoder);
        LastDay = decoder.Read("LastDay", LastDay);
        LastTurn = decoder.Read("LastTurn", LastTurn);
    }

    public void DecodeDay(ArchiveDecoder decoder)
    {
        MissionState = decoder.Read("MissionState", MissionState);
        // Takes only the day's bits from the archive: Reward 0b11001 with 0b00110 saved becomes
        // 0b11110.
        Reward = (Reward & ~DayChests) | (decoder.Read("Reward", 0) & DayChests);
        Missions = decoder.ReadSubArray<MissionInfo?>("Missions", null);
    }

    public void DecodeWeek(ArchiveDecoder decoder)
    {
        Reward = (Reward & DayChests) | (decoder.Read("Reward", 0) & ~DayChests);
        WeeklyActivity = decoder.Read("WeeklyActivity", WeeklyActivity);
    }
}
