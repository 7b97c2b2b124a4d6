namespace OrvoFramework.Core.Async.Job;

/// <summary>A slice of a job system's entities, from the first index up to, not including, the last.</summary>
public sealed class Job<TEntity>
{
    public TEntity[] Entities { get; private set; } = [];

    public int From { get; private set; }

    public int To { get; private set; }

    /// <summary>What ended the slice early.</summary>
    public OrvoException? Ex { get; internal set; }

    public void Set(TEntity[] entities, int from, int to)
    {
        Entities = entities;
        From = from;
        To = to;
        Ex = null;
    }
}
