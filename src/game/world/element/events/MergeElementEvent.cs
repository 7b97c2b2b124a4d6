using OrvoFramework.Core.Event;

namespace OrvoGame.World.Element;

/// <summary>The merged elements are gone; the results are about to be placed.</summary>
public sealed class MergeElementEvent(
    List<ElementMainEntity> mergeList, List<int> mergeResultList, Vector2Int basePosition, int depthIndex) : BaseEvent
{
    public int ElementID { get; } = mergeList[0].ElementID;

    public List<ElementMainEntity> MergeList { get; } = mergeList;

    public List<int> MergeResultList { get; } = mergeResultList;

    public Vector2Int BasePosition { get; } = basePosition;

    /// <summary>The merges in a row, from 1.</summary>
    public int DepthIndex { get; } = depthIndex;
}
