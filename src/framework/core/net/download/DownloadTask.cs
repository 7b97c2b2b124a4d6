/*
 * Keeps one download going over several attempts and turns their polled state into events. Start
 * makes a fresh DownloadAttempt; Downloader then calls Update and InvokeProgressCallback in every
 * tick, and InvokeCompletedCallback once the attempt has ended. After a failure Reset brings the
 * task back to Wait for another Start, while DownloadCount keeps counting.
 */
using OrvoFramework.Core.Base;

namespace OrvoFramework.AppUpdate;

/// <summary>One file to fetch, over as many attempts as it takes. Used and heard on the main thread only.</summary>
public sealed class DownloadTask(
    string requestUrl, string writePath, string? md5, bool overwrite, int bufferSize,
    Func<HttpClient>? newClient = null, int mostBytes = int.MaxValue) : BaseObject
{
    private DownloadAttempt? _attempt;
    private long _checkSpeedSize;
    private long _downloadSpeed;
    private float _time;

    /// <param name="speed">Bytes in the last second.</param>
    public delegate void ProgressCallback(string fileName, string stageName, long curSize, long maxSize, long speed);

    public delegate void CompletedCallback(string fileName, string errorInfo, bool succeeded);

    public event ProgressCallback? Progress;

    /// <summary>At the end of every attempt.</summary>
    public event CompletedCallback? Completed;

    /// <summary>
    /// "a/b/pack.zip" gives "pack.zip"; without a slash LastIndexOf gives -1, and the whole text is
    /// taken.
    /// </summary>
    public string FileName { get; } = requestUrl[(requestUrl.LastIndexOf('/') + 1)..];

    /// <summary>The attempts that were begun.</summary>
    public int DownloadCount { get; private set; }

    public bool IsEnd => State is DownloadState.Completed or DownloadState.Error;

    public bool IsCompleted => State == DownloadState.Completed;

    private DownloadState State => _attempt?.State ?? DownloadState.Wait;

    public void Start()
    {
        DownloadCount++;
        _attempt = new DownloadAttempt(requestUrl, new PartialFile(writePath), md5 ?? "", bufferSize, mostBytes);
        // The default makes a new client each time, because the attempt disposes the one it gets.
        _attempt.Start(overwrite, newClient ?? (static () => new HttpClient()));
    }

    public void Stop() => _attempt?.Stop();

    public void Reset()
    {
        Stop();
        _attempt = null;
        (_checkSpeedSize, _downloadSpeed, _time) = (0, 0, 0);
    }

    public void Update(float deltaTime)
    {
        _time += deltaTime;
        if (_time < 1)
            return;
        // Keeps the remainder: of 1.2 seconds, 0.2 count towards the next measurement.
        _time--;
        var received = _attempt?.Received ?? 0;
        _downloadSpeed = received - _checkSpeedSize;
        _checkSpeedSize = received;
    }

    /// <summary>0 of 1 until the size is known.</summary>
    public void InvokeProgressCallback()
    {
        var size = _attempt?.FileSize ?? 0;
        // The attempt sets its held bytes just before the size, on another thread, so they can be
        // ahead for a moment; Min hides that. Max below keeps handlers from dividing by 0.
        var held = Math.Min(_attempt?.Held ?? 0, size);
        Progress?.Invoke(FileName, State.ToString(), held, Math.Max(size, 1), _downloadSpeed);
    }

    public void InvokeCompletedCallback() => Completed?.Invoke(FileName, _attempt?.ErrorInfo ?? "", IsCompleted);
}
