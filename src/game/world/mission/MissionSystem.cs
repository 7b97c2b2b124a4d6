using OrvoFramework.Core.Event;
using OrvoGame.Data.Instruction;

namespace OrvoGame.World.Mission;

/// <summary>The missions of the loaded world. A slot that doesn't exist answers like an empty one.</summary>
public sealed class MissionSystem : WorldBaseSystem
{
    /// <summary>Where the camp's chains ended when saves didn't tell yet what was completed.</summary>
    private static readonly int[] OldChainEnds = [0, 10028, 20027, 30025];

    private readonly MissionSystemInfo _info;
    private readonly MissionInfo?[] _missionList;
    private readonly MissionHandler _handler;

    public MissionSystem(GameWorld world)
        : base(world)
    {
        _info = world.GetMissionSystemInfo();
        _missionList = _info.MissionList;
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
        _info.DoneList[index] = [.. _info.DoneList[index]!, mission.ID];
        Replace(index, GetNext(index));
        return true;
    }

    /// <summary>
    /// A chain that has grown since the player came to its end goes on, and a mission that now comes later makes way
    /// if nothing is done for it yet.
    /// </summary>
    public void Generate()
    {
        for (var i = 0; i < _missionList.Length; i++)
        {
            _info.DoneList[i] ??= GetDoneBefore(i);
            var held = _missionList[i];
            if (GetNext(i) is var next && next != 0 && next != held?.ID
                && (held is null || (held.CollectCurCount == 0 && GetChain(i).Contains(held.ID))))
                Replace(i, next);
        }
    }

    public bool SetMission(int index, int missionID)
    {
        if (!IsSlot(index) || !InstructionDataManager.Instance.GetMissionState(index - 1))
            return false;
        _info.DoneList[index] = [.. GetChain(index).TakeWhile(id => id != missionID)];
        Replace(index, missionID);
        return true;
    }

    /// <summary>In a new world, what lies there from the beginning counts.</summary>
    public void CheckNewMissionHaveType() => Array.ForEach(_missionList, MissionHandler.HandleHaveTypeMission);

    public override void Tick(float deltaTime)
    {
    }

    public override void Dispose() => _handler.Dispose();

    /// <summary>The missions of a slot in the order in which they come. Their ids tell nothing of it.</summary>
    private IEnumerable<int> GetChain(int index)
    {
        var mission = new MissionInfo(index, _world.GetMapData().MissionList[index]);
        if (mission.ID != 0)
            yield return mission.ID;
        while (mission.HasNext())
        {
            mission = new MissionInfo(index, mission.NextID);
            yield return mission.ID;
        }
    }

    /// <summary>Older saves are from when missions came in the order of their ids, and only the camp's grew.</summary>
    private int[] GetDoneBefore(int index)
    {
        var last = _missionList[index] is { } held ? held.ID - 1
            : _info.LastDoneList[index] is > 0 and var ended ? ended
            : _world.WorldIndex == Configure.Map.CAMPSITE_MAP_ID ? OldChainEnds[index]
            : int.MaxValue;
        return [.. GetChain(index).Where(id => id <= last)];
    }

    /// <summary>0 when all are done.</summary>
    private int GetNext(int index) => GetChain(index).Except(_info.DoneList[index]!).FirstOrDefault();

    private static bool IsSlot(int index) => index is >= 0 and < MissionSystemInfo.MissionCount;

    private void Replace(int index, int missionID)
    {
        var mission = missionID == 0 ? null : new MissionInfo(index, missionID);
        _missionList[index] = mission;
        MissionHandler.HandleHaveTypeMission(mission);
        EventManager.SendGuarded(new MissionStateChangedEvent(index, missionID));
    }
}
