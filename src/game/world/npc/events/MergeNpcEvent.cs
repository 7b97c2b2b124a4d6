using OrvoFramework.Core.Event;
using OrvoGame.World.Npc;

namespace OrvoGame.World;

/// <summary>The result holds ids of workers and of elements.</summary>
public sealed class MergeNpcEvent(List<BaseNpc> mergeList, List<int> mergeResult) : BaseEvent
{
    public List<BaseNpc> MergeList { get; } = mergeList;

    public List<int> MergeResult { get; } = mergeResult;
}
