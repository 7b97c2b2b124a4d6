/*
 * Mirrors the memory of SDL2's event union, so that PollEvent and watchers can hand over events
 * without conversion. Type tells which of the overlapping fields hold meaning; the others then
 * show bytes of something else. Offsets and the size of 56 bytes must match the native layout, or
 * SDL would write past the struct.
 */
using System.Runtime.InteropServices;

namespace Tolvan.Desktop;

internal enum SdlEventType : uint
{
    Quit = 0x100,
    Window = 0x200,
    KeyDown = 0x300,
    KeyUp = 0x301,
    Text = 0x303,
    MouseMove = 0x400,
    MouseDown = 0x401,
    MouseUp = 0x402,
    Wheel = 0x403,
    FingerDown = 0x700,
    FingerUp = 0x701,
    FingerMove = 0x702,
    SoundDeviceAdded = 0x1100,
    SoundDeviceRemoved = 0x1101,
}

internal enum SdlWindowEvent : byte
{
    Shown = 1,
    Hidden = 2,
    Exposed = 3,
    Minimized = 7,
    Maximized = 8,
    Restored = 9,
    MouseLeft = 11,
    FocusGained = 12,
    FocusLost = 13,
    Close = 14,
}

/// <summary>Many kinds in one: each uses the fields named after it.</summary>
[StructLayout(LayoutKind.Explicit, Size = 56)]
internal unsafe struct SdlEvent
{
    private const int Enter = 13;
    /// <summary>
    /// SDL marks keys without a character by setting 0x40000000 over their scan code, here 0x44.
    /// </summary>
    private const int F11 = 0x40000044;
    /// <summary>
    /// Left Alt is 0x100 and right Alt 0x200, so either one makes the test below non-zero.
    /// </summary>
    private const int Alt = 0x300;

    [FieldOffset(0)]
    public SdlEventType Type;

    [FieldOffset(8)]
    public uint WindowId;

    [FieldOffset(12)]
    public SdlWindowEvent WindowEvent;

    /// <summary>
    /// UTF-8 that ends with a zero byte; it shares its offset with WindowEvent.
    /// </summary>
    [FieldOffset(12)]
    public fixed byte Text[32];

    [FieldOffset(13)]
    public byte KeyIsRepeated;

    [FieldOffset(20)]
    public int KeyCode;

    [FieldOffset(24)]
    public ushort KeyModifiers;

    [FieldOffset(16)]
    public byte MouseButton;

    [FieldOffset(20)]
    public int MouseX;

    [FieldOffset(24)]
    public int MouseY;

    /// <summary>Already turned as the player has set it for all programs.</summary>
    [FieldOffset(32)]
    public float WheelSteps;

    [FieldOffset(36)]
    public int WheelMouseX;

    [FieldOffset(40)]
    public int WheelMouseY;

    /// <summary>
    /// Eight bytes, so it also covers the place of WindowId.
    /// </summary>
    [FieldOffset(8)]
    public long TouchDevice;

    [FieldOffset(16)]
    public long Finger;

    /// <summary>0..1 of the window.</summary>
    [FieldOffset(24)]
    public float FingerX;

    [FieldOffset(28)]
    public float FingerY;

    /// <summary>F11, or Alt and Enter.</summary>
    public readonly bool AsksForFullScreen =>
        KeyIsRepeated == 0 && (KeyCode == F11 || (KeyCode == Enter && (KeyModifiers & Alt) != 0));
}
