/*
 * Tells presses and releases apart by button; Left is the default.
 */
namespace Tolvan.Engine;

public enum PointerButton
{
    Left,
    Right,
    Middle,
}
