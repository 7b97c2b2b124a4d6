/*
 * Lets the game draw into a window and open speakers as the program does, for measurements of
 * memory. Draw renders, presents and then waits for the device, so work doesn't pile up over
 * frames.
 */
using Tolvan.Desktop;
using Tolvan.Engine;

namespace Tolvan.Bench;

/// <summary>The program's own window, renderer and speakers; without a display, off the screen.</summary>
internal sealed class RealScreen : IDrawDevice, IDisposable
{
    private readonly Graphics _graphics;
    private readonly GameWindow _window;
    private readonly DrawDevice _device;

    public RealScreen()
    {
        _graphics = new Graphics(offscreen: string.IsNullOrEmpty(Environment.GetEnvironmentVariable("DISPLAY")));
        _window = new GameWindow("Tolvan", _graphics.Device, WindowSize.Real);
        _device = new DrawDevice(_graphics.Device);
        // Must come before the speakers open, as SDL reads the hint when it starts its audio.
        Sdl.SetHint("SDL_AUDIODRIVER", "dummy");
        Speakers = Speakers.Open() ?? throw new InvalidOperationException("There is no sound, not even a silent one.");
    }

    public Speakers Speakers { get; }

    public void Draw(DrawMesh mesh)
    {
        _device.Draw(mesh);
        _window.Present();
        _graphics.Device.Finish();
    }

    public void Save(DrawMesh mesh, string path) => _device.Save(mesh, path);

    /// <summary>
    /// Window and renderer were made from the graphics device, so that goes last.
    /// </summary>
    public void Dispose()
    {
        _device.Dispose();
        Speakers.Dispose();
        _window.Dispose();
        _graphics.Dispose();
    }
}
