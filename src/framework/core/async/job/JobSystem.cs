using OrvoFramework.Core.Log;

namespace OrvoFramework.Core.Async.Job;

/// <summary>
/// Runs one operation over many entities on the thread pool. Neither the operation nor
/// <see cref="OnCompleted"/> runs on the main thread.
/// </summary>
public abstract class JobSystem<TEntity> : IDisposable
{
    private readonly Job<TEntity>[] _jobs;
    private int _threadRunningCount;

    protected JobSystem(TEntity[] entities, int threadCount)
    {
        _jobs = new Job<TEntity>[threadCount];
        var size = (entities.Length + threadCount - 1) / threadCount;
        for (var i = 0; i < threadCount; i++)
        {
            _jobs[i] = new Job<TEntity>();
            _jobs[i].Set(entities, i * size, Math.Min((i + 1) * size, entities.Length));
        }
    }

    /// <summary>Every entity is done. Not called when one failed; <see cref="Error"/> tells why.</summary>
    public event Action? OnCompleted;

    public OrvoException? Error => Array.Find(_jobs, static job => job.Ex != null)?.Ex;

    public virtual void Dispose() => OnCompleted = null;

    public void Execute()
    {
        _threadRunningCount = _jobs.Length;
        foreach (var job in _jobs)
        {
            job.Ex = null;
            if (job.From >= job.To)
                OnTaskDone();
            else
                ThreadPool.QueueUserWorkItem(Run, job, preferLocal: false);
        }
    }

    protected abstract void OnExecute(TEntity entity);

    private void Run(Job<TEntity> job)
    {
        try
        {
            for (var i = job.From; i < job.To; i++)
                OnExecute(job.Entities[i]);
        }
        catch (Exception exception)
        {
            job.Ex = exception as OrvoException ?? new OrvoException(exception.Message, exception);
        }
        OnTaskDone();
    }

    private void OnTaskDone()
    {
        if (Interlocked.Decrement(ref _threadRunningCount) > 0)
            return;
        // Thrown here, on a thread of the pool, the error would end the program.
        if (Error is { } error)
            OLogger.OError(error.ToString());
        else
            OnCompleted?.Invoke();
    }
}
