namespace OrvoGame.World.Work;

[Flags]
public enum WorkContentType : byte
{
    None = 0,
    Collect = 1,
    Build = 2,
    Sleep = 4,
    Carry = 8,
    Attack = 16,
    Rest = 32,
}
