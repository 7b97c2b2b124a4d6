namespace OrvoGame.Guide;

public enum GuideMaskShape
{
    Rectangle,
    Circle,
}
