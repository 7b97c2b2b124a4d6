using OrvoFramework.Core.Event;

namespace OrvoGame.World.Mission;

/// <summary>A mission has reached its target.</summary>
public sealed class MissionCompleteEvent(int index, int missionID) : BaseEvent
{
    public int Index { get; } = index;

    public int MissionID { get; } = missionID;
}
