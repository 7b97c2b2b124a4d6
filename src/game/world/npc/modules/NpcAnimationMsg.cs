/*
 * One listener for an animation's event, removed again by its ID.
 */
namespace OrvoGame.World.Npc;

internal readonly record struct NpcAnimationMsg(
    uint ID, string Animation, string EventName, NpcMsgCode Code, Action<string, NpcMsgCode> Callback);
