namespace OrvoGame.World.LootOrb;

/// <summary>Only changes how the orb shines.</summary>
public enum LootOrbQuality : byte
{
    Normal,
    Level1,
    Level2,
    Level3,
}
