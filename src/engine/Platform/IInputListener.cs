namespace Tolvan.Engine;

/// <summary>
/// Takes what the player does, as it happens. Positions are screen pixels; a pointer id is the mouse (0) or a finger.
/// </summary>
public interface IInputListener
{
    void OnPress(int pointer, PointerButton button, Vector2 position);

    void OnMove(int pointer, Vector2 position);

    void OnRelease(int pointer, PointerButton button, Vector2 position);

    /// <param name="position">Where the pointer is.</param>
    /// <param name="steps">Notches of the wheel, parts of them from a trackpad; positive away from the user.</param>
    void OnWheel(Vector2 position, float steps);

    void OnKey(Key key, bool isDown);

    /// <summary>What the keys have written, after the keyboard's layout and input method.</summary>
    void OnText(string text);
}
