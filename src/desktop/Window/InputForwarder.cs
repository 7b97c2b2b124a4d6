/*
 * Passes SDL's input events on to Host.Input, with keys, buttons and places in the engine's terms.
 * The mouse is pointer 0, fingers count from 1. A mouse press that closely follows a release of
 * the same button waits in _newPress, until SettlePress lets it through or its own release cancels
 * it. GameWindow forwards events as they come, calls SettlePress after them in each frame, and
 * ForgetPress when the focus is lost.
 */
using System.Numerics;
using System.Text;
using Tolvan.Engine;

namespace Tolvan.Desktop;

/// <summary>Turns the window's events into the engine's terms.</summary>
internal sealed class InputForwarder(IWindow window)
{
    /// <summary>
    /// By SDL's key codes: a character's own code, or else a scancode with bit 30 set. Keys not
    /// listed go on as Key.Other.
    /// </summary>
    private static readonly Dictionary<int, Key> Keys = new()
    {
        [27] = Key.Escape,
        [13] = Key.Enter,
        [0x40000058] = Key.Enter,
        [32] = Key.Space,
        [9] = Key.Tab,
        [8] = Key.Backspace,
        [127] = Key.Delete,
        [0x4000004F] = Key.Right,
        [0x40000050] = Key.Left,
        [0x40000051] = Key.Down,
        [0x40000052] = Key.Up,
        [0x4000004A] = Key.Home,
        [0x4000004D] = Key.End,
        [0x400000E0] = Key.Control,
        [0x400000E4] = Key.Control,
        [0x400000E3] = Key.Control, // the Mac's command keys
        [0x400000E7] = Key.Control,
        [0x400000E1] = Key.Shift,
        [0x400000E5] = Key.Shift,
        [0x40000043] = Key.F10,
        ['a'] = Key.A,
        ['c'] = Key.C,
        ['d'] = Key.D,
        ['m'] = Key.M,
        ['v'] = Key.V,
        ['x'] = Key.X,
        ['z'] = Key.Z,
    };

    /// <summary>The mouse itself: some trackpads report the fingers that move it.</summary>
    private const long Mouse = -1;

    /// <summary>Seconds after a release in which a worn button clicks once more. No finger is that quick.</summary>
    private const double BounceTime = 0.06;

    /// <summary>Macs have trackpads, and no touch screens.</summary>
    private static readonly bool HasTouch = !OperatingSystem.IsMacOS();

    /// <summary>
    /// A finger's index plus 1 is its pointer number. Null marks a free place, so lifting one
    /// finger doesn't renumber the rest.
    /// </summary>
    private readonly List<long?> _fingers = [];
    /// <summary>
    /// Negative infinity lets the very first press through at once.
    /// </summary>
    private (PointerButton Button, double Time) _lastUp = (default, double.NegativeInfinity);

    /// <summary>Waits as long as it may be a worn mouse's.</summary>
    private (PointerButton Button, Vector2 Place)? _newPress;

    /// <summary>Pixels of a unit in which the mouse is reported.</summary>
    public Vector2 MouseScale { get; set; } = Vector2.One;

    public unsafe void Forward(in SdlEvent happened)
    {
        switch (happened.Type)
        {
            case SdlEventType.MouseMove:
                Host.Input.OnMove(0, FromMouse(happened.MouseX, happened.MouseY));
                break;
            case SdlEventType.MouseDown when ButtonOf(happened.MouseButton) is { } button:
                _newPress = (button, FromMouse(happened.MouseX, happened.MouseY));
                // Goes on at once unless it may be a bounce. After a release at 10.00 s, a press
                // at 10.03 waits; if still held, it is sent in the first frame from 10.06 on.
                SettlePress();
                break;
            case SdlEventType.MouseUp when ButtonOf(happened.MouseButton) is { } button:
                SettlePress();
                // A press still waiting here was a bounce, so neither it nor its release is sent.
                if (_newPress?.Button != button)
                    Host.Input.OnRelease(0, button, FromMouse(happened.MouseX, happened.MouseY));
                (_newPress, _lastUp) = (null, (button, Host.Clock.RealSeconds));
                break;
            case SdlEventType.Wheel when happened.WheelSteps != 0:
                Host.Input.OnWheel(FromMouse(happened.WheelMouseX, happened.WheelMouseY), happened.WheelSteps);
                break;
            // Has to stand before the other finger cases, which would take these events too.
            case SdlEventType.FingerDown or SdlEventType.FingerMove or SdlEventType.FingerUp
                when happened.TouchDevice == Mouse || !HasTouch:
                break;
            case SdlEventType.FingerDown:
                Host.Input.OnPress(PointerOf(happened.Finger), PointerButton.Left, FromFinger(happened));
                break;
            case SdlEventType.FingerMove:
                Host.Input.OnMove(PointerOf(happened.Finger), FromFinger(happened));
                break;
            case SdlEventType.FingerUp:
                var pointer = PointerOf(happened.Finger);
                _fingers[pointer - 1] = null;
                Host.Input.OnRelease(pointer, PointerButton.Left, FromFinger(happened));
                break;
            // A held key's repeats count only while typing; otherwise it gives a single press.
            case SdlEventType.KeyDown or SdlEventType.KeyUp when happened.KeyIsRepeated == 0 || Host.Gui.IsTyping:
                var key = Keys.GetValueOrDefault(happened.KeyCode, Key.Other);
                Host.Input.OnKey(key, happened.Type == SdlEventType.KeyDown);
                break;
            case SdlEventType.Text:
                fixed (byte* text = happened.Text)
                {
                    // The event's text is a fixed field of 32 bytes; what follows the first zero
                    // isn't part of it.
                    var bytes = new ReadOnlySpan<byte>(text, 32);
                    Host.Input.OnText(Encoding.UTF8.GetString(bytes[..bytes.IndexOf((byte)0)]));
                }

                break;
        }
    }

    /// <summary>After the frame's events.</summary>
    public void SettlePress()
    {
        // Only the same button can bounce: a quick click of another passes at once.
        if (_newPress is not { } press
            || (press.Button == _lastUp.Button && Host.Clock.RealSeconds - _lastUp.Time < BounceTime))
            return;
        _newPress = null;
        Host.Input.OnPress(0, press.Button, press.Place);
    }

    /// <summary>It would begin after all others have ended, and its release may never come.</summary>
    public void ForgetPress() => _newPress = null;

    private static PointerButton? ButtonOf(byte button) => button switch
    {
        1 => PointerButton.Left,
        2 => PointerButton.Middle,
        3 => PointerButton.Right,
        _ => null,
    };

    /// <summary>
    /// Window pixels count down from the top, the engine's up from the bottom: in a height of 720,
    /// y = 100 becomes 620, less Host.Screen.Bottom.
    /// </summary>
    private static Vector2 ToScreen(Vector2 pixels, IWindow window) =>
        new(pixels.X - Host.Screen.Left, window.Height - pixels.Y - Host.Screen.Bottom);

    private Vector2 FromMouse(int x, int y) => ToScreen(new Vector2(x, y) * MouseScale, window);

    /// <summary>
    /// SDL gives fingers as fractions of the window, so its size scales them and MouseScale has no
    /// part.
    /// </summary>
    private Vector2 FromFinger(in SdlEvent happened) =>
        ToScreen(new Vector2(happened.FingerX * window.Width, happened.FingerY * window.Height), window);

    /// <summary>The lowest free number from 1, kept until the finger is lifted.</summary>
    private int PointerOf(long finger)
    {
        // A known finger keeps its place, a new one takes the first free, else the list grows.
        // With [7, null, 9], finger 9 stays pointer 3 and finger 4 becomes pointer 2.
        var index = _fingers.IndexOf(finger);
        if (index < 0)
            index = _fingers.IndexOf(null);
        if (index < 0)
        {
            index = _fingers.Count;
            _fingers.Add(null);
        }

        _fingers[index] = finger;
        return index + 1;
    }
}
