namespace OrvoGame.Guide;

/// <summary>Which way the hand beside a mask's hole points.</summary>
public enum GuideArrowDirection
{
    None,
    Up,
    Down,
    Left,
    Right,
}
