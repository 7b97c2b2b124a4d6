/*
 * Announces the popping of one unit, with Master as its only data.
 */
using OrvoGame.World.Npc;

namespace OrvoGame.World;

public sealed class PopNpcEvent(BaseNpc master) : NpcEvent(master);
