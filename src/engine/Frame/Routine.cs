using System.Collections;

namespace Tolvan.Engine;

/// <summary>Something a routine can wait for.</summary>
public interface IWait
{
    bool IsOver { get; }
}

/// <summary>Waits in scaled time.</summary>
public sealed class WaitSeconds(float seconds) : IWait
{
    private readonly double _end = Host.Routines.Time + seconds;

    public bool IsOver => Host.Routines.Time >= _end;
}

/// <summary>
/// Steps that run over several frames. A yield of null resumes in the next frame, a yield of an
/// <see cref="IWait"/> (another routine is one) when it is over; a wait already over costs no frame.
/// Steps yielded as they are run first, as a routine of the same component.
/// </summary>
public sealed class Routine : IWait
{
    private readonly IEnumerator _steps;
    private IWait? _wait;

    internal Routine(Component owner, IEnumerator steps)
    {
        Owner = owner;
        _steps = steps;
    }

    public Component Owner { get; }

    /// <summary>Ended, failed or stopped.</summary>
    public bool IsOver { get; private set; }

    public void Stop() => IsOver = true;

    internal void Advance()
    {
        while (!IsOver)
        {
            if (_wait is { IsOver: false })
                return;
            _wait = null;
            try
            {
                if (!_steps.MoveNext())
                {
                    IsOver = true;
                    return;
                }
            }
            catch (Exception exception)
            {
                IsOver = true;
                Log.Exception(exception);
                return;
            }

            _wait = _steps.Current is IEnumerator inner ? Host.Routines.Start(Owner, inner) : _steps.Current as IWait;
            if (_wait is null)
                return;
        }
    }
}
