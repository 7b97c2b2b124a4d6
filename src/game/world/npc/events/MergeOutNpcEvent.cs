using OrvoFramework.Core.Event;
using OrvoGame.World.Npc;

namespace OrvoGame.World;

/// <summary>After every merge, with the workers that came of it, if any.</summary>
public sealed class MergeOutNpcEvent(List<BaseNpc> result) : BaseEvent
{
    public List<BaseNpc> Result { get; } = result;
}
