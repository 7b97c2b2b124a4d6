/*
 * Sent by NpcWorkModule just after it has performed a build contract.
 */
using OrvoGame.World.Npc;

namespace OrvoGame.World;

public sealed class NpcBuildEvent(BaseNpc master) : NpcEvent(master);
