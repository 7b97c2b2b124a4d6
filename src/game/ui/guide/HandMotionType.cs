/*
 * Tells motions on an element from a click on UI; None is the default value.
 */
namespace OrvoGame.UI.Guide;

public enum HandMotionType
{
    None,
    DragElement,
    ClickElement,
    DoubleClickElement,
    ClickUI,
}
