/*
 * Codes that animation events pass on to the state machine.
 */
namespace OrvoGame.World.Npc;

public enum NpcMsgCode : byte
{
    Act,
}
