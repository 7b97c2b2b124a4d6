using OrvoFramework.Core.Archive;
using OrvoGame.World.Mission;

namespace OrvoGame.Home.Daily;

public sealed class DailyTaskInfo : IArchiveInfo
{
    /// <summary>A bit for each task claimed today.</summary>
    public int MissionState { get; set; }

    /// <summary>A bit for each chest taken: three of the day, two of the week.</summary>
    public int Reward { get; set; }
    public int WeeklyActivity { get; set; }
    public int LastDay { get; set; } = -1;
    public MissionInfo?[]? Missions { get; set; }

    /// <summary>The week, counted from the first day.</summary>
    public int LastTurn { get; set; } = -1;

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
        MissionState = decoder.Read("MissionState", MissionState);
        Reward = decoder.Read("Reward", Reward);
        WeeklyActivity = decoder.Read("WeeklyActivity", WeeklyActivity);
        LastDay = decoder.Read("LastDay", LastDay);
        Missions = decoder.ReadSubArray<MissionInfo?>("Missions", null);
        LastTurn = decoder.Read("LastTurn", LastTurn);
    }
}
