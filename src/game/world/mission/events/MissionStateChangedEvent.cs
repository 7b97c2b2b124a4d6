using OrvoFramework.Core.Event;

namespace OrvoGame.World.Mission;

/// <summary>The mission of a slot has counted, or another has taken its place; the id is 0 for an emptied slot.</summary>
public sealed class MissionStateChangedEvent(int index, int missionID) : BaseEvent
{
    public int Index { get; } = index;

    public int MissionID { get; } = missionID;
}
