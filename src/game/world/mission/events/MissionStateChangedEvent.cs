/*
 * Sent by MissionSystem once a slot's mission was replaced; MissionID 0 means the slot is now
 * empty.
 */
using OrvoFramework.Core.Event;

namespace OrvoGame.World;

public sealed class MissionStateChangedEvent(int index, int missionID) : BaseEvent
{
    public int Index { get; } = index;
    public int MissionID { get; } = missionID;
}
