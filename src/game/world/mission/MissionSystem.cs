using OrvoFramework.Core.Event;
using OrvoGame.Data.Instruction;

namespace OrvoGame.World.Mission;

/// <summary>The missions of the loaded world. A slot that doesn't exist answers like an empty one.</summary>
public sealed class MissionSystem : WorldBaseSystem
{
    /// <summary>Where the camp's chains ended when saves didn't tell yet what was completed.</summary>
    private static readonly int[] OldChainEnds = [0, 10028, 20027, 30025];

    private readonly MissionInfo?[] _missionList;
    private readonly int[] _completedList;
    private readonly MissionHandler _handler;

    public MissionSystem(GameWorld world)
        : base(world)
    {
        var info = world.GetMissionSystemInfo();
        (_missionList, _completedList) = (info.MissionList, info.CompletedList);
        _handler = new MissionHandler(_missionList);
    }

    public MissionInfo? GetMission(int index) => IsSlot(index) ? _missionList[index] : null;

    public bool IsDone(int index) => GetMission(index)?.IsDone() ?? false;

    public bool IsRead(int index) => GetMission(index)?.IsRead ?? true;

    public void SetRead(int index) => GetMission(index)?.SetRead();

    /// <summary>How many wait to be claimed.</summary>
    public int AnyStateIsReady() => _missionList.Count(static mission => mission?.IsDone() == true);

    public void FillCollectCount(int index) => GetMission(index)?.FillCollectCount();

    /// <summary>A done mission makes way for the next of its chain.</summary>
    public bool MissionCompleted(int index)
    {
        if (GetMission(index) is not { } mission || !mission.IsDone())
            return false;
        _completedList[index] = mission.ID;
        Replace(index, mission.HasNext() ? new MissionInfo(index, mission.NextID) : null);
        return true;
    }

    /// <summary>A chain that has grown since the player came to its end goes on.</summary>
    public void Generate()
    {
        for (var i = 0; i < _missionList.Length; i++)
            if (_missionList[i] is null && new MissionInfo(i, GetLastCompleted(i)) is var last && last.HasNext())
                Replace(i, new MissionInfo(i, last.NextID));
    }

    public bool SetMission(int index, int missionID)
    {
        if (!IsSlot(index) || !InstructionDataManager.Instance.GetMissionState(index - 1))
            return false;
        Replace(index, new MissionInfo(index, missionID));
        return true;
    }

    /// <summary>In a new world, what lies there from the beginning counts.</summary>
    public void CheckNewMissionHaveType() => Array.ForEach(_missionList, MissionHandler.HandleHaveTypeMission);

    public override void Tick(float deltaTime)
    {
    }

    public override void Dispose() => _handler.Dispose();

    private int GetLastCompleted(int index) =>
        _completedList[index] == 0 && _world.WorldIndex == Configure.Map.CAMPSITE_MAP_ID
            ? OldChainEnds[index]
            : _completedList[index];

    private static bool IsSlot(int index) => index is >= 0 and < MissionSystemInfo.MissionCount;

    private void Replace(int index, MissionInfo? mission)
    {
        _missionList[index] = mission;
        MissionHandler.HandleHaveTypeMission(mission);
        EventManager.SendGuarded(new MissionStateChangedEvent(index, mission?.ID ?? 0));
    }
}
