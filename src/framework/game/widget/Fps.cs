namespace OrvoFramework.Extend;

/// <summary>Shows the frames of the last second.</summary>
public class Fps : Component, IFrameHook, IGuiHook
{
    private int _fpsCount = 60;
    private int _currentFps;
    private float _fpsTime;

    public bool Enable { get; set; } = true;

    /// <summary>From the left, in pixels.</summary>
    public float X { get; set; } = 5;

    /// <summary>From the top, in pixels.</summary>
    public float Y { get; set; } = 5;

    public Color TextColor { get; set; } = new(0, 1, 0);

    public void OnFrame()
    {
        _fpsTime += Host.Clock.Delta;
        if (_fpsTime < 1)
        {
            _currentFps++;
            return;
        }

        _fpsTime--;
        _fpsCount = _currentFps;
        _currentFps = 1;
    }

    public void OnGui()
    {
        // LATER developer GUI: when enabled, "Fps:" and the count in 40 px letters at X, Y, 100 x 40
    }
}
