/*
 * Declares the part of SDL's sound interface that Speakers uses. InitSubSystem has to succeed
 * before Open; an opened device is paused, and asks its Callback for sound only after Pause with
 * 0.
 */
using System.Runtime.InteropServices;

namespace Tolvan.Desktop;

internal static class SdlAudio
{
    public const uint Subsystem = 0x10;
    public const ushort Floats = 0x8120;
    public const int AnyRate = 1;
    public const int Playing = 1;

    /// <summary>
    /// SDL holds a bare pointer, which the garbage collector can't see: keep the delegate in a
    /// field while the device is open.
    /// </summary>
    [UnmanagedFunctionPointer(CallingConvention.Cdecl)]
    public delegate void Callback(nint context, nint output, int size);

    [DllImport(Sdl.Library, EntryPoint = "SDL_InitSubSystem")]
    public static extern int InitSubSystem(uint flags);

    /// <summary>
    /// Gives 0 on failure. With AnyRate, got.Rate may differ from the wanted one.
    /// </summary>
    [DllImport(Sdl.Library, EntryPoint = "SDL_OpenAudioDevice")]
    public static extern uint Open(string? name, int isMicrophone, in Spec wanted, out Spec got, int allowedChanges);

    [DllImport(Sdl.Library, EntryPoint = "SDL_PauseAudioDevice")]
    public static extern void Pause(uint device, int isPaused);

    [DllImport(Sdl.Library, EntryPoint = "SDL_CloseAudioDevice")]
    public static extern void Close(uint device);

    [DllImport(Sdl.Library, EntryPoint = "SDL_GetAudioDeviceStatus")]
    public static extern int GetStatus(uint device);

    /// <summary>
    /// Field order and sizes must match SDL's own struct.
    /// </summary>
    [StructLayout(LayoutKind.Sequential)]
    public struct Spec
    {
        public int Rate;
        public ushort Format;
        public byte Channels;
        public byte Silence;
        public ushort Frames;
        public ushort Padding;
        public uint Size;
        public nint Fill;
        public nint Context;
    }
}
