using OrvoGame.World.Npc;

namespace OrvoGame.World;

/// <summary>It was lifted by the player, went into a house, or leaves the world.</summary>
public sealed class DetachNpcEvent(BaseNpc master) : NpcEvent(master);
