/*
 * Has only a settable size; minimising pauses the host, and closing makes it quit after the frame.
 */
namespace Tolvan.Engine;

public sealed class HeadlessWindow : IWindow
{
    public int Width { get; set; } = 720;

    public int Height { get; set; } = 1280;

    public void Minimise() => Host.SetPaused(true);

    public void Close() => Host.QuitAfterFrame();
}
