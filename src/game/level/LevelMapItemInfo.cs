using OrvoFramework.Core.Archive;
using OrvoGame.Config.Level;
using OrvoGame.World;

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

    /// <summary>The words that greet the player have not been heard to their end.</summary>
    public bool IsTalkDue { get; set; }

    /// <summary>The player has once been offered to start over for nothing.</summary>
    public bool HadFreeStart { get; private set; }

    /// <summary>That start is still to come.</summary>
    public bool IsStartFree { get; private set; }

    /// <summary>A bit for each star that this run has earned for the first time.</summary>
    public byte NewStars => (byte)(MissionStatus & ~MissionHistory);

    /// <summary>Forgets all but which level it is, and that its challenge is finished.</summary>
    public void Init()
    {
        ResetLevel();
        Array.Clear(BestTime);
        BestScore = PassCount = PlayCount = SweepClaimIndex = MissionHistory = 0;
    }

    /// <summary>Common levels have no clock.</summary>
    public float ReportedTime => IsCommonLevel() ? -1 : ElapsedTime;

    /// <summary>Forgets the current run.</summary>
    public void ResetLevel() => ElapsedTime = BuyTimeCount = MissionStatus = 0;

    /// <summary>Once for each level.</summary>
    public void GiveFreeStart()
    {
        if (!HadFreeStart)
            HadFreeStart = IsStartFree = true;
    }

    public void UseFreeStart() => IsStartFree = false;

    public bool IsCommonLevel() => LevelManager.GetLevelCfgByID(ID) is CommonALevelCfgLine;

    public void AddPlayCount() => PlayCount = OneMore(PlayCount);

    public void AddBuyTimeCount() => BuyTimeCount = OneMore(BuyTimeCount);

    public void ClaimeSweepReward() => SweepClaimIndex = OneMore(SweepClaimIndex);

    public int GetLevelBestScore() => BestScore;

    /// <summary>0 for none.</summary>
    public int GetBestTime(int index) => index == 0 || !ChallengeFinish ? BestTime.ElementAtOrDefault(index) : 0;

    public bool IsMissionCompleted(int index) => (MissionStatus & (1 << index)) != 0;

    public bool IsMissionCompletedOnce(int index) => (MissionHistory & (1 << index)) != 0;

    public void CompleteMission(int index) => MissionStatus |= (byte)(1 << index);

    /// <summary>For developers: the star is earned for good, and so is the pass of that number.</summary>
    public void ForceCompleteMission(int index)
    {
        CompleteMission(index);
        MissionHistory |= MissionStatus;
        PassCount = Math.Max(PassCount, (byte)(index + 1));
    }

    public int MissionCompleteCount() => byte.PopCount(MissionHistory);

    public void OnCommonLevelPass()
    {
        MissionHistory |= MissionStatus;
        KeepScore();
        Pass(0);
    }

    /// <summary>Of the loaded world, if it is the best.</summary>
    public void KeepScore() => BestScore = Math.Max(BestScore, WorldManager.GetWorld()?.GetPoint() ?? 0);

    public void OnChallengeLevelPass()
    {
        Pass(PassCount);
        if (PassCount < Configure.Level.MAX_CHALLENGE_COUNT)
            return;
        Init();
        ChallengeFinish = true;
        PassCount = Configure.Level.MAX_CHALLENGE_COUNT;
    }

    /// <summary>Of the last pass: the prize, and the gems for a second one.</summary>
    public (int ID, int DoublePrice) GetChallengePrize()
    {
        if (LevelManager.GetLevelCfgByID(ID) is not ChallengeALevelCfgLine row)
            return default;
        var pass = Math.Clamp((int)PassCount, 1, Configure.Level.MAX_CHALLENGE_COUNT) - 1;
        return (row.RewardList.ElementAtOrDefault(pass), row.DoubleList.ElementAtOrDefault(pass));
    }

    public void Encode(ArchiveEncoder encoder)
    {
        encoder.Write("ID", ID);
        encoder.WriteArray("BestTime", BestTime);
        encoder.Write("BestScore", BestScore);
        encoder.Write("PassCount", PassCount);
        encoder.Write("PlayCount", PlayCount);
        encoder.Write("ChallengeFinish", ChallengeFinish);
        encoder.Write("SweepClaimIndex", SweepClaimIndex);
        encoder.WriteMinor("ElapsedTime", ElapsedTime);
        encoder.Write("BuyTimeCount", BuyTimeCount);
        encoder.Write("MissionStatus", MissionStatus);
        encoder.Write("MissionHistory", MissionHistory);
        if (HadFreeStart)
            encoder.Write("FreeStart", HadFreeStart);
        if (IsTalkDue)
            encoder.Write("TalkDue", IsTalkDue);
        if (IsStartFree)
            encoder.Write("IsStartFree", IsStartFree);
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
        HadFreeStart = decoder.Read("FreeStart", HadFreeStart);
        IsTalkDue = decoder.Read("TalkDue", IsTalkDue);
        IsStartFree = decoder.Read("IsStartFree", IsStartFree);
    }

    private static byte OneMore(byte count) => byte.CreateSaturating(count + 1);

    private void Pass(int timeSlot)
    {
        PlayCount = 0;
        PassCount = OneMore(PassCount);
        var seconds = (int)ElapsedTime;
        if (seconds > 0 && timeSlot < BestTime.Length && (BestTime[timeSlot] == 0 || seconds < BestTime[timeSlot]))
            BestTime[timeSlot] = seconds;
        ResetLevel();
    }
}
