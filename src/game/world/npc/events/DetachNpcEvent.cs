using OrvoGame.World.Npc;

namespace OrvoGame.World;

/// <summary>It was lifted by the player, or went into a house.</summary>
public sealed class DetachNpcEvent(BaseNpc master) : NpcEvent(master);
