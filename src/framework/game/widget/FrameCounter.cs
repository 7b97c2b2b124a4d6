namespace OrvoFramework.Extend;

/// <summary>Counts the frames of each second.</summary>
public sealed class FrameCounter
{
    private int _frames;
    private float _time;

    /// <summary>Of the last whole second.</summary>
    public int PerSecond { get; private set; } = 60;

    /// <summary>True when a second is over; the frame that ends it counts for the next.</summary>
    public bool Tick(float deltaTime)
    {
        _time += deltaTime;
        if (_time < 1)
        {
            _frames++;
            return false;
        }

        _time--;
        (PerSecond, _frames) = (_frames, 1);
        return true;
    }
}
