/*
 * Names the outlines that ShowMask can hand to a mask.
 */
namespace OrvoGame.Guide;

public enum GuideMaskShape
{
    Rectangle,
    Ellipse,
    Circle,
}
