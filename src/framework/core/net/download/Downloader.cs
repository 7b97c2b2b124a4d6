namespace OrvoFramework.AppUpdate;

/// <summary>Fetches files one after the other. Nothing starts or is reported unless the owner calls Update.</summary>
public static class Downloader
{
    public const int MaxRetryCount = 5;
    public const int BufferSize = 4096;

    private static readonly Queue<DownloadTask> Waiting = [];

    public static DownloadTask? CurrentTask { get; private set; }

    /// <param name="md5">Empty when there is none to compare.</param>
    /// <param name="newClient">Asked for every attempt; without it the plain network is used.</param>
    /// <param name="mostBytes">A larger file is refused before any of it is fetched.</param>
    public static DownloadTask Start(
        string downloadPath, string writePath, string? md5, bool overwrite, Func<HttpClient>? newClient = null,
        int mostBytes = int.MaxValue)
    {
        var task = new DownloadTask(downloadPath, writePath, md5, overwrite, BufferSize, newClient, mostBytes);
        Waiting.Enqueue(task);
        return task;
    }

    /// <summary>A task that failed tries again behind those that wait.</summary>
    public static void Update(float deltaTime)
    {
        if (CurrentTask is not { } task)
        {
            if (Waiting.TryDequeue(out var next))
                (CurrentTask = next).Start();
            return;
        }

        var isEnd = task.IsEnd;
        task.Update(deltaTime);
        task.InvokeProgressCallback();
        if (isEnd && CurrentTask == task)
            task.InvokeCompletedCallback();
        // A handler may have stopped everything.
        if (!isEnd || CurrentTask != task)
            return;
        CurrentTask = null;
        if (task.IsCompleted || task.DownloadCount >= MaxRetryCount)
            return;
        task.Reset();
        Waiting.Enqueue(task);
    }

    /// <summary>Nobody is told. What has arrived stays for a later download of the same file.</summary>
    public static void StopAllTask()
    {
        CurrentTask?.Stop();
        CurrentTask = null;
        Waiting.Clear();
    }
}
