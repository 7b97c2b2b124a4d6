using OrvoFramework.Core.Event;

namespace OrvoGame.World.Npc;

/// <summary>Its numbers, and what may be done with it.</summary>
public sealed class NpcDataModule(BaseNpc master, float[] attributes)
{
    private NpcState _state;

    public float CalcFinalAttr(NpcAttrIndex index) => attributes[(int)index];

    public void SetAttr(NpcAttrIndex index, float value, bool notify)
    {
        var oldValue = CalcFinalAttr(index);
        attributes[(int)index] = value;
        if (notify && !Scalar.IsNear(oldValue, value))
            EventManager.Send(new NpcAttrChangedEvent(master, index, oldValue, value));
    }

    public bool IsState(NpcState mask) => (_state & mask) == mask;

    public void SetState(NpcState state) => _state = state;
}
