/*
 * Each value is the index of its state in BaseFsm's array, so both must keep the same order.
 */
namespace OrvoGame.World.Npc;

public enum FsmStateName : byte
{
    Idle,
    Move,
    Collect,
    Build,
    Attack,
    Dead,
}
