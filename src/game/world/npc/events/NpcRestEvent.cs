/*
 * Announces that the unit in Master has begun to rest.
 */
using OrvoGame.World.Npc;

namespace OrvoGame.World;

public sealed class NpcRestEvent(BaseNpc master) : NpcEvent(master);
