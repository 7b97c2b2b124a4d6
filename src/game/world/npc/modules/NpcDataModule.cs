namespace OrvoGame.World.Npc;

/// <summary>Its numbers, and what may be done with it.</summary>
public sealed class NpcDataModule(float[] attributes)
{
    private NpcState _state;

    public float CalcFinalAttr(NpcAttrIndex index) => attributes[(int)index];

    public void SetAttr(NpcAttrIndex index, float value) => attributes[(int)index] = value;

    public bool IsState(NpcState mask) => (_state & mask) == mask;

    public void SetState(NpcState state) => _state = state;
}
