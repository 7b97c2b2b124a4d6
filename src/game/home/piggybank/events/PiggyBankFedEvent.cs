using OrvoFramework.Core.Event;

namespace OrvoGame.Home.PiggyBank;

/// <summary>Gems went in: from a merge at a place of the map, or else from the mission of that index.</summary>
public sealed class PiggyBankFedEvent(Vector2? mergePosition, int missionIndex) : BaseEvent
{
    public Vector2? MergePosition { get; } = mergePosition;

    public int MissionIndex { get; } = missionIndex;
}
