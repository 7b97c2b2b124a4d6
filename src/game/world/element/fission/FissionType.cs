namespace OrvoGame.World.Element;

/// <summary>What makes an element produce.</summary>
public enum FissionType : byte
{
    None,
    Click,
    Collect,
    Auto,
    Time,
}
