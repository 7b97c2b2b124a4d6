using System.Numerics;
using Microsoft.Xna.Framework.Graphics;
using Tolvan.Engine;

namespace Tolvan.Desktop;

/// <summary>The player's window, in the display's own pixels: at first nearly as large as the desktop.</summary>
internal sealed class GameWindow : IWindow, IDisposable
{
    private const float MostRatio = 16f / 9;
    private const float PartOfDesktop = 0.92f;

    private readonly GraphicsDevice _device;
    private readonly nint _handle;
    private readonly uint _id;
    private readonly InputForwarder _input;
    private readonly LostRelease[] _lostReleases;
    private readonly WindowPlace _place;
    private bool _isShown;

    /// <summary>
    /// MonoGame's own window can't be drawn in the pixels of a dense display, so its graphics move in here.
    /// </summary>
    public GameWindow(string title, GraphicsDevice device, (int, int)? size = null)
    {
        _device = device;
        _input = new InputForwarder(this);
        var (width, height) = size ?? FirstSize();
        _handle = Sdl.CreateWindow(
            title, Sdl.Centered, Sdl.Centered, width, height,
            Sdl.WindowOpenGl | Sdl.WindowResizable | Sdl.WindowHighDpi | Sdl.WindowHidden);
        if (_handle == 0 || Sdl.MakeCurrent(_handle, Sdl.GetCurrentContext()) != 0)
            throw new InvalidOperationException($"The window could not be opened: {Sdl.GetError()}");
        _id = Sdl.GetWindowId(_handle);
        _lostReleases = [new(_handle, button: 1), new(_handle, button: 2), new(_handle, button: 3)];
        _place = new WindowPlace(_handle);
        Sdl.SetMinimumSize(_handle, 240, 240);
        Beat = new DisplayBeat(_handle);
        Sdl.LetScreenSleep(); // MonoGame keeps it awake
        Refresh();
    }

    public int Width { get; private set; }

    public int Height { get; private set; }

    /// <summary>The player or the system wants the program to end.</summary>
    public bool IsClosing { get; private set; }

    public DisplayBeat Beat { get; }

    public DisplayInfo Display => DisplayQuery.Read(_handle);

    /// <summary>As the player left it. Before the first picture, when the preferences are there.</summary>
    public void Restore()
    {
        _place.Restore();
        Refresh();
        if (_place.FillsScreen)
            Present(); // empty: the system tells the size only of a window that is there
    }

    /// <summary>For <see cref="Restore"/> in the next run.</summary>
    public void KeepPlace() => _place.Keep();

    public void ShowIcon(Sprite sprite) => WindowIcon.Set(_handle, sprite);

    public void Minimise() => Sdl.MinimizeWindow(_handle);

    /// <summary>Until the player comes back to it.</summary>
    public void Flash() => _ = Sdl.FlashWindow(_handle, Sdl.FlashUntilFocused);

    /// <summary>As far as the system lets a program.</summary>
    public void ComeForward()
    {
        if (!_isShown)
            return;
        if (Host.IsPaused)
            Sdl.RestoreWindow(_handle);
        Sdl.RaiseWindow(_handle);
    }

    public void Close() => IsClosing = true;

    /// <summary>Takes over its size.</summary>
    public void Refresh()
    {
        Sdl.GetWindowSize(_handle, out var width, out _);
        Sdl.GetPixelSize(_handle, out var pixelWidth, out var pixelHeight);
        _input.MouseScale = new Vector2((float)pixelWidth / Math.Max(1, width));
        if (pixelWidth == Width && pixelHeight == Height)
            return;
        (Width, Height) = (pixelWidth, pixelHeight);
        _device.PresentationParameters.BackBufferWidth = pixelWidth;
        _device.PresentationParameters.BackBufferHeight = pixelHeight;
    }

    public void HandleEvents()
    {
        while (Sdl.PollEvent(out var happened) != 0)
            switch (happened.Type)
            {
                case SdlEventType.Quit:
                    IsClosing = true;
                    break;
                case SdlEventType.Window when happened.WindowId == _id:
                    Handle(happened.WindowEvent);
                    break;
                case SdlEventType.KeyDown when happened.AsksForFullScreen:
                    _place.SwitchFullScreen();
                    break;
                default:
                    _input.Forward(happened);
                    break;
            }

        _input.SettlePress();
        foreach (var lost in _lostReleases)
            if (!Host.IsPaused && lost.FindPress() is { } press)
                _input.Forward(press);
        _place.Note();
        Refresh();
    }

    /// <summary>The window comes up with its first picture.</summary>
    public void Present()
    {
        if (!_isShown)
        {
            Sdl.ShowWindow(_handle);
            _place.Settle();
        }

        _isShown = true;
        Sdl.SwapWindow(_handle);
        _device.Present(); // swaps nothing here, but frees what was disposed
    }

    public void Dispose() => Sdl.DestroyWindow(_handle);

    private static (int Width, int Height) FirstSize()
    {
        if (Sdl.GetUsableBounds(0, out var desktop) != 0)
            return (1280, 720);
        var (width, height) = (desktop.Width * PartOfDesktop, desktop.Height * PartOfDesktop);
        return ((int)Math.Min(width, height * MostRatio), (int)Math.Min(height, width * MostRatio));
    }

    private void Handle(SdlWindowEvent happened)
    {
        switch (happened)
        {
            case SdlWindowEvent.Minimized or SdlWindowEvent.Hidden:
                Host.SetPaused(true);
                break;
            case SdlWindowEvent.Restored or SdlWindowEvent.Maximized or SdlWindowEvent.Shown:
                Host.SetPaused(false);
                break;
            case SdlWindowEvent.MouseLeft:
                Host.Input.OnLeave();
                break;
            case SdlWindowEvent.FocusGained when !Host.Setup.IsDevelopment:
                // Players have nothing to write, but their keyboards may open windows for it.
                Sdl.StopTextInput(); // Windows takes it only for the window that has the focus
                break;
            case SdlWindowEvent.FocusLost:
                _input.ForgetPress();
                Host.Input.ReleaseAll();
                Array.ForEach(_lostReleases, static lost => lost.NoteFocusLost());
                break;
            case SdlWindowEvent.Close:
                IsClosing = true;
                break;
        }
    }
}
