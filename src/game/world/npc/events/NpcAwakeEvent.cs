namespace OrvoGame.World;

public sealed class NpcAwakeEvent(BaseNpc masterNpc) : BaseEvent
{
    public BaseNpc MasterNpc { get; } = masterNpc;
}
