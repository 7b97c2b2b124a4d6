using System.Runtime.ExceptionServices;

namespace Tolvan.Desktop;

/// <summary>
/// While a window is moved or resized, Windows and macOS run a loop of their own, and asking for events doesn't
/// return. Only event watchers hear there, again and again, that the window wants to be drawn.
/// </summary>
internal sealed class ModalLoop : IDisposable
{
    private readonly Action _handleEvents;
    private readonly Action _draw;
    private readonly Sdl.Watcher _watcher; // SDL doesn't keep it alive
    private readonly int _thread = Environment.CurrentManagedThreadId;
    private ExceptionDispatchInfo? _failure;
    private bool _isOpen;

    /// <param name="handleEvents">What may be held up.</param>
    /// <param name="draw">Called meanwhile, also when nothing is held up.</param>
    public ModalLoop(Action handleEvents, Action draw)
    {
        (_handleEvents, _draw) = (handleEvents, draw);
        _watcher = Watch;
        Sdl.AddWatcher(_watcher, 0);
    }

    public void HandleEvents()
    {
        _isOpen = true;
        _handleEvents();
        _isOpen = false;
        _failure?.Throw();
    }

    public void Dispose() => Sdl.RemoveWatcher(_watcher, 0);

    private int Watch(nint context, in SdlEvent happened)
    {
        if (happened is not { Type: SdlEventType.Window, WindowEvent: SdlWindowEvent.Exposed }
            || Environment.CurrentManagedThreadId != _thread || !_isOpen)
            return 0;
        _isOpen = false;
        try
        {
            _draw();
            _isOpen = true;
        }
        catch (Exception exception) // must not pass through SDL
        {
            _failure = ExceptionDispatchInfo.Capture(exception);
        }

        return 0;
    }
}
