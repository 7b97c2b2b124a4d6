/*
 * Fetches one file into a partial file and moves that onto its target once it is complete. Start
 * checks and opens on the caller's thread; Run then asks for the size, fetches the missing bytes
 * and finishes the file, and its result, an error text or an empty string, goes to End. State and
 * counters are volatile, so that the caller can poll them meanwhile. Stop and the timeouts share
 * one cancellation source, which HoldFile checks under the lock before Run's steps touch file or
 * state. A cancelled source stays cancelled, so another try needs a new instance.
 */
using System.Net;
using System.Net.Http.Headers;
using OrvoFramework.Helper;

namespace OrvoFramework.AppUpdate;

/// <summary>One try at a download, beside the game: asks for the size, then for the bytes that are missing.</summary>
internal sealed class DownloadAttempt(string url, PartialFile file, string md5, int bufferSize, int mostBytes)
{
    private const string WrongSize = "download file size mismatching";

    /// <summary>For each answer, and for each piece of the body.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(5);

    private readonly CancellationTokenSource _cancel = new();

    /// <summary>Once an attempt is stopped it touches no file: the next one may have begun.</summary>
    private readonly Lock _fileLock = new();

    private volatile DownloadState _state;
    private volatile int _fileSize;
    private volatile int _held;
    private volatile int _received;

    public DownloadState State => _state;

    public string ErrorInfo { get; private set; } = "";

    public int FileSize => _fileSize;

    /// <summary>Of this attempt and earlier ones.</summary>
    public int Held => _held;

    /// <summary>By this attempt.</summary>
    public int Received => _received;

    /// <summary>
    /// An existing target without overwrite, a refused address or a file that can't be opened ends
    /// the attempt in Error before a client is made. The client then belongs to Run, which disposes
    /// it.
    /// </summary>
    public void Start(bool overwrite, Func<HttpClient> newClient)
    {
        if (!overwrite && File.Exists(file.Target))
            End("file exist : " + file.Target);
        else if (!Links.IsPage(url))
            End("request url error : " + Links.Parse(url)?.Scheme); // the rest may be secret
        else if (OpenFile())
        {
            var client = newClient();
            _state = DownloadState.RequestFileSize;
            Host.MainThread.Await(() => Run(client), End);
        }
    }

    public void Stop()
    {
        lock (_fileLock)
        {
            // The flag is set before CancelAsync returns, but registered callbacks run on another
            // thread and so not under this lock. End then fixes the result, and what Run returns
            // later is ignored.
            _cancel.CancelAsync();
            End("stop");
        }
    }

    private bool OpenFile()
    {
        try
        {
            _state = DownloadState.OpenWriteStream;
            file.Open();
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            End($"open file error : {file.Path}\r\n{exception.Message}");
            return false;
        }
    }

    /// <summary>The first outcome counts; without an error it is a success.</summary>
    private void End(string error)
    {
        if (_state is DownloadState.Completed or DownloadState.Error)
            return;
        // The state is written last: whoever polls it and sees a final value also finds ErrorInfo
        // set and the file closed.
        file.Close();
        ErrorInfo = error;
        _state = error.Length == 0 ? DownloadState.Completed : DownloadState.Error;
    }

    /// <summary>
    /// Exceptions don't leave it: they become a text that names the step they happened in, and End
    /// takes that like any other result.
    /// </summary>
    private async Task<string> Run(HttpClient client)
    {
        var step = "OnGetSizeResponse";
        try
        {
            using (var size = await Get(client, null).ConfigureAwait(false))
                TakeSize(size);
            // Nothing more is requested when all bytes are there, for instance if the connection
            // broke after the last piece but before the end of the body was seen. An empty file, 0
            // of 0, goes the same way.
            if (_held < _fileSize)
            {
                step = "OnGetResponse";
                Enter(DownloadState.RequestDownload);
                using var response = await Get(client, new RangeHeaderValue(_held, null)).ConfigureAwait(false);
                Enter(DownloadState.OpenReadStream);
                if (!TakeRange(response))
                    return WrongSize;
                step = "OnRead";
                if (!await Read(response.Content).ConfigureAwait(false))
                    return WrongSize;
            }
            step = "CopyFile";
            using (HoldFile())
                return Finish();
        }
        catch (Exception exception)
        {
            return $"Exception {step} : {(exception is OperationCanceledException ? "timeout" : exception.Message)}";
        }
        finally
        {
            client.Dispose();
        }
    }

    private async Task<HttpResponseMessage> Get(HttpClient client, RangeHeaderValue? range)
    {
        using var request = new HttpRequestMessage(HttpMethod.Get, url) { Headers = { Range = range } };
        // Replaces the countdown that is running, so the limit holds for a single wait and not for
        // the whole download.
        _cancel.CancelAfter(Patience);
        // Returns once the headers are in. The size request relies on this: its body is never
        // read, and disposing the response drops it.
        return await client.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, _cancel.Token)
            .ConfigureAwait(false);
    }

    private void TakeSize(HttpResponseMessage response)
    {
        ExpectStatus(response, HttpStatusCode.OK);
        // A size that passes is no larger than an int, so the casts below can't overflow.
        if (response.Content.Headers.ContentLength is not { } size || size > mostBytes)
            throw new HttpRequestException("no usable length");
        using (HoldFile())
        {
            // If address, ETag, Last-Modified or size differ from the note, the partial file is
            // emptied and _held becomes 0. Otherwise _held is the length on disk, which is at most
            // size.
            file.ContinueWith($"{url} {response.Headers.ETag} {response.Content.Headers.LastModified:O}", size);
            (_held, _fileSize) = ((int)file.Length, (int)size);
        }
    }

    /// <summary>False when it isn't the file that was measured. A server without ranges sends all of it.</summary>
    private bool TakeRange(HttpResponseMessage response)
    {
        var headers = response.Content.Headers;
        if (response.StatusCode == HttpStatusCode.OK)
        {
            if ((headers.ContentLength ?? _fileSize) != _fileSize)
                return false;
            // The body begins at byte 0, so what is held has to go, or the file would be appended
            // to its own beginning.
            StartOver();
            return true;
        }
        ExpectStatus(response, HttpStatusCode.PartialContent);
        // With 300 of 1000 bytes held, the answer must start at 300 and give 1000 as the total; an
        // unknown total passes too. Another start would put the bytes in the wrong place.
        if (headers.ContentRange is { } range && range.From == _held && (range.Length ?? _fileSize) == _fileSize)
            return true;
        StartOver();
        return false;
    }

    /// <summary>False when the body is too short, or too long, and then none of it is trusted.</summary>
    private async Task<bool> Read(HttpContent content)
    {
        using var body = await content.ReadAsStreamAsync(_cancel.Token).ConfigureAwait(false);
        var buffer = new byte[bufferSize];
        Enter(DownloadState.Downloading);
        while (true)
        {
            _cancel.CancelAfter(Patience);
            var count = await body.ReadAsync(buffer, _cancel.Token).ConfigureAwait(false);
            // A body that ended early leaves its bytes in the file, and a later attempt can ask
            // for the rest.
            if (count == 0)
                return _held == _fileSize;
            // With 900 of 1000 bytes held, a piece of 4096 is more than the 100 missing. It is
            // checked before writing, so the file never outgrows the measured size.
            if (count > _fileSize - _held)
            {
                StartOver();
                return false;
            }
            using (HoldFile())
                file.Append(buffer.AsSpan(0, count));
            // Only this worker writes the counters, so += on a volatile field loses nothing.
            _held += count;
            _received += count;
        }
    }

    private string Finish()
    {
        // Closes the stream, so that the digest and the move get the complete content.
        file.Finish();
        if (md5.Length > 0 && !md5.Equals(MD5Helpter.GetFileMD5(file.Path), StringComparison.OrdinalIgnoreCase))
        {
            // If the bytes stayed, the next attempt would find all of them held, skip the download
            // and fail here again.
            file.Delete();
            return "MD5 are different";
        }
        try
        {
            file.MoveOntoTarget();
            return "";
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return $"copy file error : {file.Path} -> {file.Target}";
        }
    }

    /// <summary>
    /// Leaves _received alone, which counts what came over the network and not what the file holds.
    /// </summary>
    private void StartOver()
    {
        using (HoldFile())
            file.Empty();
        _held = 0;
    }

    /// <summary>
    /// Without the lock and its check, a late step could overwrite the Error of a stopped attempt,
    /// and End would then accept a second result.
    /// </summary>
    private void Enter(DownloadState state)
    {
        using (HoldFile())
            _state = state;
    }

    /// <summary>
    /// Throws once the attempt was stopped or timed out. The caller disposes the scope on the same
    /// thread, so no await may come in between.
    /// </summary>
    private Lock.Scope HoldFile()
    {
        var scope = _fileLock.EnterScope();
        if (!_cancel.IsCancellationRequested)
            return scope;
        scope.Dispose();
        throw new OperationCanceledException();
    }

    private static void ExpectStatus(HttpResponseMessage response, HttpStatusCode status)
    {
        if (response.StatusCode != status)
            throw new HttpRequestException($"status {(int)response.StatusCode}");
    }
}
