using OrvoFramework;

namespace Tolvan.Demo;

/// <summary>The windows that are open, the last one on top.</summary>
public sealed class WindowStack
{
    private readonly List<Window> _open = [];

    public IReadOnlyList<Window> Open => _open;

    /// <summary>Answers the window's sorting order.</summary>
    public int Add(Window window, string layer)
    {
        _open.Add(window);
        return (layer == OrvoConfigure.CanvasTopName ? 10000 : 5000) + 100 * _open.Count;
    }

    public void Remove(Window window) => _open.Remove(window);

    public bool CloseTop()
    {
        if (_open.Count == 0)
            return false;
        _open[^1].Close();
        return true;
    }
}
