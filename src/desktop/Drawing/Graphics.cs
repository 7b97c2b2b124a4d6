using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;
using AppInfo = Tolvan.Engine.AppInfo;
using StartException = Tolvan.Engine.StartException;

namespace Tolvan.Desktop;

/// <summary>MonoGame's graphics alone, without its game loop. Its own window stays hidden.</summary>
public sealed class Graphics : IDisposable
{
    /// <summary>The game needs none, and to list them can take Windows many seconds.</summary>
    private static readonly string[] GamePads =
    [
        "SDL_DIRECTINPUT_ENABLED", "SDL_XINPUT_ENABLED", "SDL_JOYSTICK_HIDAPI", "SDL_JOYSTICK_RAWINPUT",
        "SDL_JOYSTICK_WGI",
    ];

    private readonly Game _game;

    /// <param name="offscreen">For pictures only: Linux then needs no display.</param>
    public Graphics(bool offscreen = false)
    {
        Heaps.KeepSmall();
        if (offscreen && OperatingSystem.IsLinux())
            Sdl.SetHint("SDL_VIDEODRIVER", "offscreen");
        Sdl.SetHint("SDL_APP_NAME", AppInfo.Name);
        Sdl.SetHint("SDL_VIDEO_X11_NET_WM_BYPASS_COMPOSITOR", "0"); // else some desktops switch all their effects off
        Sdl.SetHint("SDL_AUTO_UPDATE_JOYSTICKS", "0"); // else a game pad turns waiting for events into polling
        Sdl.SetHint("SDL_NO_SIGNAL_HANDLERS", "1");
        Sdl.SetHint("SDL_TOUCH_MOUSE_EVENTS", "0");
        Sdl.SetHint("SDL_WINDOWS_DPI_AWARENESS", "permonitorv2");
        foreach (var gamePads in GamePads)
            Sdl.SetHint(gamePads, "0");
        _game = new Game { IsMouseVisible = true }; // else it hides the pointer over every window
        if (!offscreen && Sdl.GetVideoDriver() is "offscreen" or "dummy")
            throw new StartException("there is no screen to open a window on. Start it from a desktop.");
        var manager = new GraphicsDeviceManager(_game)
        {
            GraphicsProfile = GraphicsProfile.HiDef,
            PreferredDepthStencilFormat = DepthFormat.None,
        };
        try
        {
            ((IGraphicsDeviceManager)manager).CreateDevice();
        }
        catch (NoSuitableGraphicsDeviceException exception)
        {
            throw new StartException(
                "it needs OpenGL 2.1 or newer.\n\nA new driver for the graphics card usually helps.",
                exception);
        }
        Device = manager.GraphicsDevice;
    }

    public GraphicsDevice Device { get; }

    public void Dispose() => _game.Dispose();
}
