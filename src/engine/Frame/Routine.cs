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
    private readonly double _end = Host.Clock.Time + seconds;

    public bool IsOver => Host.Clock.Time >= _end;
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
    private Routine? _waiter;
    private int _restsIn = -1;

    internal Routine(Component owner, IEnumerator steps)
    {
        Owner = owner;
        _steps = steps;
    }

    public Component Owner { get; }

    /// <summary>Ended, failed or stopped.</summary>
    public bool IsOver { get; private set; }

    public void Stop() => IsOver = true;

    /// <summary>The end of a routine lets the one that waits for it go on in the same frame.</summary>
    internal void Advance()
    {
        while (!IsOver && _wait is not { IsOver: false } && _restsIn != Host.Clock.Frame)
            RunStep();
        if (!IsOver || _waiter is not { } waiter)
            return;
        _waiter = null;
        waiter.Advance();
    }

    private void RunStep()
    {
        try
        {
            if (_steps.MoveNext())
                WaitFor(_steps.Current);
            else
                IsOver = true;
        }
        catch (Exception exception)
        {
            IsOver = true;
            Log.Exception(exception);
        }
    }

    private void WaitFor(object? next)
    {
        _wait = next is IEnumerator steps ? Host.Routines.Start(Owner, steps) : next as IWait;
        if (_wait is null)
            _restsIn = Host.Clock.Frame;
        else if (_wait is Routine routine)
            routine._waiter = this;
    }
}
