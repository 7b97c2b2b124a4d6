/*
 * Announces the death of the unit held in Master.
 */
using OrvoGame.World.Npc;

namespace OrvoGame.World;

public sealed class NpcDeadEvent(BaseNpc master) : NpcEvent(master);
