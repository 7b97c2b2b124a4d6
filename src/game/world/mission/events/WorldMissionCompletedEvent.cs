/*
 * Carries an index and a mission ID, both fixed when the event is built.
 */
using OrvoFramework.Core.Event;

namespace OrvoGame.World;

/// <summary>The reward was given.</summary>
public sealed class WorldMissionCompletedEvent(int index, int missionID) : BaseEvent
{
    public int Index { get; } = index;
    public int MissionID { get; } = missionID;
}
