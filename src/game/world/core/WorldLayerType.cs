/*
 * Numbers the world's layers by drawing order, starting with Stone.
 */
namespace OrvoGame.World;

/// <summary>From back to front.</summary>
public enum WorldLayerType : byte
{
    Stone,
    Fog,
    ElementBack,
    Element,
    ElementFront,
    LootOrb,
    Blessing,
    Npc,
    Floating,
}
