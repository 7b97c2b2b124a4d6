using OrvoFramework.Core.Archive;

namespace OrvoGame.Level;

/// <summary>The progress in one level.</summary>
public sealed class LevelMapItemInfo : IArchiveInfo
{
    public int ID { get; set; }

    /// <summary>Seconds; a challenge has a time for each pass.</summary>
    public int[] BestTime { get; set; } = new int[Configure.Level.MAX_CHALLENGE_COUNT];
    public int BestScore { get; set; }
    public byte PassCount { get; set; }

    /// <summary>Since the last pass.</summary>
    public byte PlayCount { get; set; }
    public bool ChallengeFinish { get; set; }
    public byte SweepClaimIndex { get; set; }
    public float ElapsedTime { get; set; }
    public byte BuyTimeCount { get; set; }

    /// <summary>A bit for each star mission done in this run.</summary>
    public byte MissionStatus { get; set; }

    /// <summary>The same for all runs.</summary>
    public byte MissionHistory { get; set; }

    public int MissionCompleteCount() => byte.PopCount(MissionHistory);

    public void Encode(ArchiveEncoder encoder)
    {
        encoder.Write("ID", ID);
        encoder.WriteArray("BestTime", BestTime);
        encoder.Write("BestScore", BestScore);
        encoder.Write("PassCount", PassCount);
        encoder.Write("PlayCount", PlayCount);
        encoder.Write("ChallengeFinish", ChallengeFinish);
        encoder.Write("SweepClaimIndex", SweepClaimIndex);
        encoder.Write("ElapsedTime", ElapsedTime);
        encoder.Write("BuyTimeCount", BuyTimeCount);
        encoder.Write("MissionStatus", MissionStatus);
        encoder.Write("MissionHistory", MissionHistory);
    }

    public void Decode(ArchiveDecoder decoder)
    {
        ID = decoder.Read("ID", ID);
        BestTime = decoder.ReadArray("BestTime", BestTime);
        BestScore = decoder.Read("BestScore", BestScore);
        PassCount = decoder.Read("PassCount", PassCount);
        PlayCount = decoder.Read("PlayCount", PlayCount);
        ChallengeFinish = decoder.Read("ChallengeFinish", ChallengeFinish);
        SweepClaimIndex = decoder.Read("SweepClaimIndex", SweepClaimIndex);
        ElapsedTime = decoder.Read("ElapsedTime", ElapsedTime);
        BuyTimeCount = decoder.Read("BuyTimeCount", BuyTimeCount);
        MissionStatus = decoder.Read("MissionStatus", MissionStatus);
        MissionHistory = decoder.Read("MissionHistory", MissionHistory);
    }
}
