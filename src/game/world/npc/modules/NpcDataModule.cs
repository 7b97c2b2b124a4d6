/*
 * Keeps a unit's attributes and its state bits, which are replaced, added or removed as masks.
 */
namespace OrvoGame.World.Npc;

/// <summary>Its numbers, and what may be done with it.</summary>
public sealed class NpcDataModule(BaseNpc master, float[] attributes) : NpcBaseModule(master)
{
    private NpcState _state;

    public NpcAttribute Attr { get; } = new(master, attributes);

    /// <summary>
    /// Needs every bit of the mask, so it is true for None whatever the state.
    /// </summary>
    public bool IsState(NpcState mask) => (_state & mask) == mask;

    public void SetState(NpcState state) => _state = state;

    public void AttachState(NpcState bits) => _state |= bits;

    public void DetachState(NpcState bits) => _state &= ~bits;
}
