using OrvoGame.World.Npc;

namespace OrvoGame.World;

/// <summary>One hit.</summary>
/// <param name="IsForce">The player ordered the attack.</param>
public sealed record WorldDamageData(BaseNpc Attacker, short Value, bool IsForce);
