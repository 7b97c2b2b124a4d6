/*
 * Turns Enter and Space into a press and release by a pointer of its own, queued like those of the
 * mouse. Tick runs before the queue is emptied, so both take effect in the same frame. A set
 * _place means that the press is still held.
 */
namespace Tolvan.Engine;

/// <summary>Enter and Space are a finger on the main button in view.</summary>
internal sealed class MainKeys
{
    private const int Finger = -1;

    private readonly List<MainButton> _buttons = [];
    private Vector2? _place;

    public void Add(MainButton button) => _buttons.Add(button);

    public void Remove(MainButton button) => _buttons.Remove(button);

    /// <summary>
    /// A key that went down and up before this call gives press and release together. While either
    /// key is held the press lasts, and the release comes where it began, even if the button has
    /// moved.
    /// </summary>
    public void Tick(Input input)
    {
        if (_place is null && (input.WentDown(Key.Enter) || input.WentDown(Key.Space)) && FindPlace() is { } place)
        {
            _place = place;
            input.OnPress(Finger, PointerButton.Left, place);
        }

        if (_place is not { } held || input.IsDown(Key.Enter) || input.IsDown(Key.Space))
            return;
        _place = null;
        input.OnRelease(Finger, PointerButton.Left, held);
    }

    /// <summary>The latest that nothing covers.</summary>
    private Vector2? FindPlace()
    {
        // Runs from the last added; a button without a Rect is passed over.
        for (var i = _buttons.Count - 1; i >= 0; i--)
        {
            var button = _buttons[i].Object;
            if (button.Rect is { } rect && Host.Camera is { } camera
                && camera.WorldToScreen(button.LocalToWorld(new Vector3(rect.Bounds.Center, 0))) is var place
                && HitTest.Find(new Vector2(place.X, place.Y))?.IsBelow(button) == true)
                return new Vector2(place.X, place.Y);
        }

        return null;
    }
}
