/*
 * Separates a delivered piece from a failed one and from lack of room.
 */
namespace OrvoGame.World.LootOrb;

public enum WorldLootOrbStateCode : byte
{
    Success,
    ErrorID,
    NoPlace,
}
