/*
 * Keeps the routines that are still under way: Start takes the first steps at once, and Tick lets
 * them go on.
 */
using System.Collections;

namespace Tolvan.Engine;

internal sealed class Routines
{
    private readonly List<Routine> _running = [];

    public Routine Start(Component owner, IEnumerator steps)
    {
        var routine = new Routine(owner, steps);
        routine.Advance();
        if (!routine.IsOver)
            _running.Add(routine);
        return routine;
    }

    public void StopAll(Component owner)
    {
        foreach (var routine in _running)
            if (routine.Owner == owner)
                routine.Stop();
    }

    public void Tick()
    {
        // Counted beforehand, since an advance may start routines that are appended meanwhile;
        // this pass leaves them out.
        var count = _running.Count;
        for (var i = 0; i < count; i++)
            _running[i].Advance();
        _running.RemoveAll(static routine => routine.IsOver);
    }
}
