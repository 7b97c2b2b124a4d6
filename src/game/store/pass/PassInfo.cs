using OrvoFramework.Core.Archive;
using OrvoGame.Config;
using OrvoGame.Config.Pass;
using OrvoGame.World.Mission;

namespace OrvoGame.Player.Pass;

/// <summary>The progress in one season's pass. Times are seconds since 1970, UTC.</summary>
public sealed class PassInfo : IArchiveInfo
{
    public int PassID { get; set; } = -1;
    public bool HasTicket { get; set; }

    /// <summary>The ticket is the high one.</summary>
    public bool IsSupper { get; set; }
    public int Points { get; set; }

    /// <summary>A bit for each level.</summary>
    public long FreeClaimedState { get; set; }
    public long PassClaimedState { get; set; }
    public long StartTime { get; set; }
    public long EndTime { get; set; }
    public MissionInfo?[]? DailyTasks { get; set; } = [];
    public MissionInfo?[]? SeasonTasks { get; set; } = [];
    public long LastDailyTasksUpdateTimeStamp { get; set; }
    public int SeasonTaskUnlockCount { get; set; }

    /// <summary>The season's talents are part of the player's saved values, and have to be taken out.</summary>
    public bool AppliedTalent { get; set; }

    /// <summary>The ticket came while no season was active. It counts for the next that is, with its points.</summary>
    public bool IsTicketDue { get; set; }
    public int DuePoints { get; set; }

    /// <summary>Null before the first, and for one that the table lacks.</summary>
    internal PassCfgLine? Season => ConfigManager.Pass[PassID];

    /// <summary>For a new season. Only a ticket that is due stays.</summary>
    public void Reset()
    {
        PassID = -1;
        (HasTicket, IsSupper, AppliedTalent) = (false, false, false);
        (Points, FreeClaimedState, PassClaimedState, StartTime, EndTime) = (0, 0, 0, 0, 0);
        (DailyTasks, SeasonTasks, LastDailyTasksUpdateTimeStamp, SeasonTaskUnlockCount) = ([], [], 0, 0);
    }

    public void Encode(ArchiveEncoder encoder)
    {
        encoder.Write("PassID", PassID);
        encoder.Write("HasTicket", HasTicket);
        encoder.Write("IsSupper", IsSupper);
        encoder.Write("Points", Points);
        encoder.Write("FreeClaimedState", FreeClaimedState);
        encoder.Write("PassClaimedState", PassClaimedState);
        encoder.Write("StartTime", StartTime);
        encoder.Write("EndTime", EndTime);
        encoder.WriteSubArray("DailyTasks", DailyTasks);
        encoder.WriteSubArray("SeasonTasks", SeasonTasks);
        encoder.Write("LastDailyTasksUpdateTimeStamp", LastDailyTasksUpdateTimeStamp);
        encoder.Write("SeasonTaskUnlockCount", SeasonTaskUnlockCount);
        encoder.Write("AppliedTalent", AppliedTalent);
        encoder.Write("IsTicketDue", IsTicketDue);
        encoder.Write("DuePoints", DuePoints);
    }

    public void Decode(ArchiveDecoder decoder)
    {
        DecodeSeason(decoder);
        IsTicketDue = decoder.Read("IsTicketDue", IsTicketDue);
        DuePoints = decoder.Read("DuePoints", DuePoints);
    }

    public void DecodeSeason(ArchiveDecoder decoder)
    {
        PassID = decoder.Read("PassID", PassID);
        HasTicket = decoder.Read("HasTicket", HasTicket);
        IsSupper = decoder.Read("IsSupper", IsSupper);
        Points = decoder.Read("Points", 0);
        FreeClaimedState = decoder.Read("FreeClaimedState", FreeClaimedState);
        PassClaimedState = decoder.Read("PassClaimedState", PassClaimedState);
        StartTime = decoder.Read("StartTime", StartTime);
        EndTime = decoder.Read("EndTime", EndTime);
        DecodeDailyTasks(decoder);
        SeasonTasks = decoder.ReadSubArray<MissionInfo?>("SeasonTasks", null);
        LastDailyTasksUpdateTimeStamp = decoder.Read("LastDailyTasksUpdateTimeStamp", LastDailyTasksUpdateTimeStamp);
        SeasonTaskUnlockCount = decoder.Read("SeasonTaskUnlockCount", SeasonTaskUnlockCount);
        AppliedTalent = decoder.Read("AppliedTalent", AppliedTalent);
    }

    public void DecodeDailyTasks(ArchiveDecoder decoder) =>
        DailyTasks = decoder.ReadSubArray<MissionInfo?>("DailyTasks", null);
}
