/*
 * Announces that the unit in Master has ended its rest.
 */
using OrvoGame.World.Npc;

namespace OrvoGame.World;

public sealed class NpcEndRestEvent(BaseNpc master) : NpcEvent(master);
