/*
 * Binds native SDL2 functions by their exported names, together with constants to pass to them.
 * The static constructor registers Resolve, which the runtime then asks for the file behind the
 * name "SDL2" when it has to bind a function. Windows, surfaces and GL contexts travel as bare
 * handles, and the caller has to release what it creates. SDL reports failure through return
 * values, not exceptions, and GetError turns its last message into a string.
 */
using System.Reflection;
using System.Runtime.InteropServices;

namespace Tolvan.Desktop;

/// <summary>What we use of SDL beside MonoGame, which brings the library.</summary>
internal static class Sdl
{
    public const uint WindowOpenGl = 0x2;
    /// <summary>
    /// Two bits, 0x1000 and 0x1. WindowPlace.Has asks whether any of them is set, so a window with
    /// 0x1 alone counts as full screen too.
    /// </summary>
    public const uint WindowFullScreen = 0x1001; // without another mode of the display
    public const uint WindowHidden = 0x8;
    public const uint WindowResizable = 0x20;
    public const uint WindowMinimised = 0x40;
    public const uint WindowMaximised = 0x80;
    public const uint WindowHighDpi = 0x2000;
    /// <summary>
    /// Goes in place of x or y, and SDL then centres the window along that axis.
    /// </summary>
    public const int Centered = 0x2FFF0000;
    public const uint ErrorBox = 0x10;
    public const int FlashUntilFocused = 2;
    public const string Library = "SDL2";

    /// <summary>
    /// An explicit static constructor runs before the first call of a static method here, so the
    /// resolver is there in time. An assembly can have one resolver, and a second registration
    /// would throw.
    /// </summary>
    static Sdl() => NativeLibrary.SetDllImportResolver(typeof(Sdl).Assembly, Resolve);

    /// <summary>
    /// The event is a pointer into SDL's memory, good for the length of the call. The native side
    /// doesn't keep the delegate from being collected, so whoever registers one must hold it in a
    /// field until it is removed.
    /// </summary>
    [UnmanagedFunctionPointer(CallingConvention.Cdecl)]
    public delegate int Watcher(nint context, in SdlEvent happened);

    [DllImport(Library, EntryPoint = "SDL_SetHint")]
    public static extern int SetHint(string name, string value);

    /// <summary>
    /// Returns 1 with an event, or 0 when the queue is empty. It also pumps the system's messages,
    /// and there a move or resize can hold it up.
    /// </summary>
    [DllImport(Library, EntryPoint = "SDL_PollEvent")]
    public static extern int PollEvent(out SdlEvent happened);

    /// <summary>It hears of each event before the queue does, on whatever thread that comes from.</summary>
    [DllImport(Library, EntryPoint = "SDL_AddEventWatch")]
    public static extern void AddWatcher(Watcher watcher, nint context);

    /// <summary>
    /// SDL looks for the pair of function and context, so both must be the same as in AddWatcher.
    /// </summary>
    [DllImport(Library, EntryPoint = "SDL_DelEventWatch")]
    public static extern void RemoveWatcher(Watcher watcher, nint context);

    /// <summary>Without a place to put it, the event stays in the queue.</summary>
    [DllImport(Library, EntryPoint = "SDL_WaitEventTimeout")]
    public static extern int WaitForEvent(nint place, int milliseconds);

    /// <summary>The buttons that are down, as far as events have told.</summary>
    [DllImport(Library, EntryPoint = "SDL_GetMouseState")]
    public static extern uint GetMouseState(out int x, out int y);

    /// <summary>
    /// Asks the system itself and counts from the desktop's origin, while GetMouseState counts from
    /// the window that has the mouse.
    /// </summary>
    [DllImport(Library, EntryPoint = "SDL_GetGlobalMouseState")]
    public static extern uint GetSystemMouseState(out int x, out int y);

    /// <summary>
    /// 0 while the mouse is over none of our windows.
    /// </summary>
    [DllImport(Library, EntryPoint = "SDL_GetMouseFocus")]
    public static extern nint GetWindowUnderMouse();

    /// <summary>
    /// The title is marshalled as UTF-8, because the default on Windows would be the ANSI code page
    /// and lose characters. Returns 0 on failure.
    /// </summary>
    [DllImport(Library, EntryPoint = "SDL_CreateWindow")]
    public static extern nint CreateWindow(
        [MarshalAs(UnmanagedType.LPUTF8Str)] string title, int x, int y, int width, int height, uint flags);

    [DllImport(Library, EntryPoint = "SDL_DestroyWindow")]
    public static extern void DestroyWindow(nint window);

    [DllImport(Library, EntryPoint = "SDL_ShowWindow")]
    public static extern void ShowWindow(nint window);

    /// <summary>
    /// The surface uses the pixels where they are, without a copy, so they must stay pinned until
    /// FreeSurface. The pitch is the length of a row in bytes.
    /// </summary>
    [DllImport(Library, EntryPoint = "SDL_CreateRGBSurfaceWithFormatFrom")]
    public static extern unsafe nint CreateSurface(
        byte* pixels, int width, int height, int depth, int pitch, uint format);

    [DllImport(Library, EntryPoint = "SDL_FreeSurface")]
    public static extern void FreeSurface(nint surface);

    [DllImport(Library, EntryPoint = "SDL_SetWindowIcon")]
    public static extern void SetWindowIcon(nint window, nint icon);

    /// <summary>
    /// The number by which events name their window, as in SdlEvent.WindowId.
    /// </summary>
    [DllImport(Library, EntryPoint = "SDL_GetWindowID")]
    public static extern uint GetWindowId(nint window);

    [DllImport(Library, EntryPoint = "SDL_MinimizeWindow")]
    public static extern void MinimizeWindow(nint window);

    [DllImport(Library, EntryPoint = "SDL_RestoreWindow")]
    public static extern void RestoreWindow(nint window);

    [DllImport(Library, EntryPoint = "SDL_RaiseWindow")]
    public static extern void RaiseWindow(nint window);

    [DllImport(Library, EntryPoint = "SDL_FlashWindow")]
    public static extern int FlashWindow(nint window, int operation);

    [DllImport(Library, EntryPoint = "SDL_SetWindowMinimumSize")]
    public static extern void SetMinimumSize(nint window, int width, int height);

    /// <summary>
    /// In screen units, which can be larger than pixels on a high-density display; GetPixelSize
    /// gives the pixels.
    /// </summary>
    [DllImport(Library, EntryPoint = "SDL_GetWindowSize")]
    public static extern void GetWindowSize(nint window, out int width, out int height);

    [DllImport(Library, EntryPoint = "SDL_SetWindowSize")]
    public static extern void SetWindowSize(nint window, int width, int height);

    [DllImport(Library, EntryPoint = "SDL_GetWindowPosition")]
    public static extern void GetWindowPosition(nint window, out int x, out int y);

    [DllImport(Library, EntryPoint = "SDL_SetWindowPosition")]
    public static extern void SetWindowPosition(nint window, int x, int y);

    /// <summary>What the system has put around it. Fails where it doesn't tell.</summary>
    [DllImport(Library, EntryPoint = "SDL_GetWindowBordersSize")]
    public static extern int GetBorders(nint window, out int top, out int left, out int bottom, out int right);

    [DllImport(Library, EntryPoint = "SDL_GetWindowFlags")]
    public static extern uint GetWindowFlags(nint window);

    [DllImport(Library, EntryPoint = "SDL_MaximizeWindow")]
    public static extern void MaximiseWindow(nint window);

    /// <summary>
    /// Takes WindowFullScreen to enter and 0 to leave.
    /// </summary>
    [DllImport(Library, EntryPoint = "SDL_SetWindowFullscreen")]
    public static extern int SetFullScreen(nint window, uint flag);

    [DllImport(Library, EntryPoint = "SDL_GL_GetDrawableSize")]
    public static extern void GetPixelSize(nint window, out int width, out int height);

    /// <summary>
    /// Leaves out what the system reserves, such as a task bar. An index past the last display
    /// gives a negative result, which ends the loop in WindowPlace.FindDesktop.
    /// </summary>
    [DllImport(Library, EntryPoint = "SDL_GetDisplayUsableBounds")]
    public static extern int GetUsableBounds(int display, out SdlRectangle bounds);

    /// <summary>
    /// Needs a current GL context to ask.
    /// </summary>
    [DllImport(Library, EntryPoint = "SDL_GL_ExtensionSupported")]
    public static extern int HasExtension(string name);

    [DllImport(Library, EntryPoint = "SDL_GL_GetCurrentContext")]
    public static extern nint GetCurrentContext();

    [DllImport(Library, EntryPoint = "SDL_GL_MakeCurrent")]
    public static extern int MakeCurrent(nint window, nint context);

    /// <summary>
    /// Holds for the current GL context: 0 swaps at once, 1 waits for the display's refresh.
    /// </summary>
    [DllImport(Library, EntryPoint = "SDL_GL_SetSwapInterval")]
    public static extern int SetSwapInterval(int interval);

    [DllImport(Library, EntryPoint = "SDL_GL_SwapWindow")]
    public static extern void SwapWindow(nint window);

    /// <summary>
    /// The window may be 0, so a message can be shown before there is one.
    /// </summary>
    [DllImport(Library, EntryPoint = "SDL_ShowSimpleMessageBox")]
    public static extern int ShowMessageBox(
        uint flags,
        [MarshalAs(UnmanagedType.LPUTF8Str)] string title,
        [MarshalAs(UnmanagedType.LPUTF8Str)] string message,
        nint window);

    [DllImport(Library, EntryPoint = "SDL_EnableScreenSaver")]
    public static extern void LetScreenSleep();

    [DllImport(Library, EntryPoint = "SDL_StopTextInput")]
    public static extern void StopTextInput();

    [DllImport(Library, EntryPoint = "SDL_SetClipboardText")]
    public static extern int SetClipboardText([MarshalAs(UnmanagedType.LPUTF8Str)] string text);

    /// <summary>To be given back with <see cref="Free"/>.</summary>
    [DllImport(Library, EntryPoint = "SDL_GetClipboardText")]
    public static extern nint GetClipboardText();

    /// <summary>
    /// For memory that SDL has allocated; .NET's own ways to free use another allocator.
    /// </summary>
    [DllImport(Library, EntryPoint = "SDL_free")]
    public static extern void Free(nint memory);

    /// <summary>
    /// Returned as a pointer, since with a string as return type the runtime would try to free
    /// memory that belongs to SDL.
    /// </summary>
    [DllImport(Library, EntryPoint = "SDL_GetError")]
    private static extern nint GetErrorText();

    /// <summary>
    /// Null until SDL's video part has started, which GetVideoDriver turns into an empty string.
    /// </summary>
    [DllImport(Library, EntryPoint = "SDL_GetCurrentVideoDriver")]
    private static extern nint GetVideoDriverName();

    /// <summary>
    /// Copies the text, as SDL may overwrite its buffer at the next error.
    /// </summary>
    public static string GetError() => Marshal.PtrToStringUTF8(GetErrorText()) ?? "";

    public static string GetVideoDriver() => Marshal.PtrToStringUTF8(GetVideoDriverName()) ?? "";

    /// <summary>Each system has another name for the library.</summary>
    public static nint Resolve(string name, Assembly assembly, DllImportSearchPath? path)
    {
        // 0 hands any other library back to the runtime's usual search.
        if (name != Library)
            return 0;
        var file = OperatingSystem.IsWindows() ? "SDL2.dll"
            : OperatingSystem.IsMacOS() ? "libSDL2-2.0.0.dylib" : "libSDL2-2.0.so.0";
        // Throws when the file can't be found or loaded, so a missing SDL shows up at the first
        // native call.
        return NativeLibrary.Load(file, assembly, path);
    }
}
