using OrvoFramework.Core.Event;

namespace OrvoGame.World;

/// <summary>The goal is reached; the reward is still to be claimed.</summary>
public sealed class MissionCompleteEvent(int index, int missionID) : BaseEvent
{
    public int Index { get; } = index;
    public int MissionID { get; } = missionID;
}
