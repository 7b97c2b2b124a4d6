/*
 * Announces the attaching of one unit, with Master as its only data.
 */
using OrvoGame.World.Npc;

namespace OrvoGame.World;

public sealed class AttachNpcEvent(BaseNpc master) : NpcEvent(master);
