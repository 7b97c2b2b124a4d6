using OrvoFramework.Core.Archive;
using OrvoFramework.Core.Event;
using OrvoGame.Config;
using OrvoGame.Config.World;
using OrvoGame.Data.Instruction;

namespace OrvoGame.World.Mission;

/// <summary>A row of the mission table and how far the player has come. Without a row it never ends.</summary>
public sealed class MissionInfo : IArchiveInfo
{
    private MissionCfgLine? _row;

    public MissionInfo()
    {
    }

    public MissionInfo(int index, int missionID)
    {
        Index = index;
        ID = missionID;
        InitCfgInfo();
    }

    /// <summary>The slot on a map, or one of <see cref="Configure.Mission"/>. Set by its owner on loading.</summary>
    public int Index { get; set; }

    public int ID { get; private set; }

    public int CollectCurCount { get; set; }

    public int CollectMaxCount { get; set; }

    /// <summary>The player has seen it, as each that comes from a save.</summary>
    public bool IsRead { get; private set; }

    public int NextID => _row?.NextID ?? 0;

    public int Name => _row?.Name ?? 0;

    public string Res => _row?.Res ?? "";

    public int Desc => _row?.Desc ?? 0;

    public int Hint => _row?.Hint ?? 0;

    public int Point => _row?.Point ?? 0;

    public MissionType Type => _row?.Type ?? 0;

    public bool IsChainID => _row?.IsChainID ?? false;

    public int ParamID => _row?.ParamID ?? 0;

    public int Reward => _row?.Reward ?? 0;

    public int Cost => _row?.Cost ?? 0;

    public int Mist => _row?.Mist ?? 0;

    public int[]? GuideArray => _row?.GuideArray;

    /// <summary>From 0 to 1.</summary>
    public float Progress => IsDone() ? 1 : (float)CollectCurCount / CollectMaxCount;

    public string FormatProgress() => $"{CollectCurCount}/{CollectMaxCount}";

    /// <summary>As the reports name it, with its progress.</summary>
    public string FormatReport() => $"{ID}_{FormatProgress()}";

    public bool IsEnable() =>
        ID >= Configure.Mission.WORLD_MISSION_ID_BORDER || InstructionDataManager.Instance.GetMissionState(Index - 1);

    public bool IsDone() => CollectCurCount >= CollectMaxCount;

    public bool IsUnlock() => GetMissingChunkCount() <= 0;

    /// <summary>Areas of mist that must still be opened before it counts.</summary>
    public int GetMissingChunkCount() => Mist - (WorldManager.GetWorld()?.GetFogLayer().GetUnlockChunkCount() ?? 0);

    public bool HasNext() => NextID != 0 && ConfigManager.Mission[NextID] is not null;

    public void SetRead() => IsRead = true;

    /// <summary>The count may be negative. False when the mission is done, or doesn't count yet.</summary>
    public bool AddCollectCount(int count)
    {
        if (IsDone() || !IsEnable() || !IsUnlock())
            return false;
        SetCollectCount((int)Math.Clamp((long)CollectCurCount + count, 0, CollectMaxCount));
        return true;
    }

    public void FillCollectCount()
    {
        if (!IsDone())
            SetCollectCount(CollectMaxCount);
    }

    public void Encode(ArchiveEncoder encoder)
    {
        encoder.Write("ID", ID);
        encoder.Write("CollectCurCount", CollectCurCount);
    }

    public void Decode(ArchiveDecoder decoder)
    {
        ID = decoder.Read("ID", ID);
        InitCfgInfo();
        CollectCurCount = Math.Min(decoder.Read("CollectCurCount", CollectCurCount), CollectMaxCount);
        SetRead();
    }

    private void InitCfgInfo()
    {
        _row = ConfigManager.Mission[ID];
        CollectMaxCount = _row?.ParamValue ?? int.MaxValue;
    }

    private void SetCollectCount(int count)
    {
        CollectCurCount = count;
        EventManager.SendGuarded(new MissionStateChangedEvent(Index, ID));
        if (count >= CollectMaxCount)
            EventManager.SendGuarded(new MissionCompleteEvent(Index, ID));
    }
}
