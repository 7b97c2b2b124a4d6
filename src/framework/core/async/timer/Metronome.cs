namespace OrvoFramework.Core.Async.Timer;

/// <summary>Beats once a period of the time that its owner gives it: it rests when the owner does.</summary>
/// <param name="isDue">The first beat comes at once.</param>
public sealed class Metronome(float period = 1, bool isDue = false)
{
    private float _time = isDue ? period : 0;

    /// <summary>True at a beat. A long frame is worked off one beat a frame, so that none is lost.</summary>
    public bool Tick(float deltaTime)
    {
        _time += deltaTime;
        if (_time < period)
            return false;
        _time -= period;
        return true;
    }

    /// <summary>The next beat is a whole period away.</summary>
    public void Restart() => _time = 0;
}
