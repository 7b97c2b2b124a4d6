namespace OrvoGame.Helper;

/// <summary>Arrows that point the way.</summary>
public static class ArrowHelper
{
    public enum ArrowType : byte
    {
        UILeft,
        UIRight,
        UILevel,
        UIStarChest,
        UIShop,
        Scene,
    }

    // LATER guide: PlayArrowSpecial(type, offsetVec, parent, scale) and the arrows' motions
}
