namespace OrvoGame.World.Stone;

/// <summary>The kind of ground under a tile; some elements produce other things on theirs.</summary>
public enum StoneKind : byte
{
    None,
    Earth,
    Wind,
    Fire,
    Water,
    Light,
    Dark,
}
