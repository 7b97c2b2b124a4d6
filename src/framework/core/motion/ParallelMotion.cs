/*
 * Runs a group of motions on one master, passing Enter, Tick and Exit on to each of them.
 */
namespace OrvoFramework.Core.Motion;

/// <summary>All motions side by side; ends one tick after the last of them.</summary>
public sealed class ParallelMotion : BaseMotion
{
    private readonly BaseMotion[] _subMotions;

    public ParallelMotion(params BaseMotion[]? args)
    {
        _subMotions = args ?? [];
        IsEnd = _subMotions.Length == 0;
    }

    public override void Enter()
    {
        // Set anew so the group can run again; an empty one ends at once.
        IsEnd = _subMotions.Length == 0;
        foreach (var motion in _subMotions)
        {
            // Must come before Enter, where a motion may already read its master.
            motion.Master = Master;
            motion.Enter();
        }
    }

    public override void Tick(float deltaTime)
    {
        // Counts motions that had ended before this tick: if the last one ends in tick 5, the
        // group ends in tick 6.
        var endCount = 0;
        foreach (var motion in _subMotions)
        {
            if (motion.IsEnd)
                endCount++;
            else
                motion.Tick(deltaTime);
        }
        if (endCount == _subMotions.Length)
            IsEnd = true;
    }

    public override void Exit()
    {
        // After an early Stop this also reaches motions that had not ended.
        foreach (var motion in _subMotions)
            motion.Exit();
    }
}
