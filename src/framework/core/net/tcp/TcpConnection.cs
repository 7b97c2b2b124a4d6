/*
 * Runs one TCP connection from connecting to closing, without blocking its owner. The constructor
 * starts Read, which connects, reports success and then passes on frame after frame until
 * something throws. Read and Write both run under Guarded, which closes the connection on the
 * first failure and reports it. _isOver decides who closed first, and _telling keeps callbacks
 * from starting once Dispose has returned.
 */
using System.Buffers.Binary;
using System.Net;
using System.Net.Sockets;

namespace OrvoFramework.Core.Net.Tcp;

/// <summary>Reads frames, each after its length, on other threads. Any trouble closes it.</summary>
internal sealed class TcpConnection : IDisposable
{
    /// <summary>
    /// 1,048,576 bytes, itself still allowed. It bounds the array that Read allocates on the peer's
    /// word.
    /// </summary>
    public const int LongestFrame = 1 << 20;

    private readonly TcpClient _client = new() { NoDelay = true };
    private readonly Action<ConnectedCode> _report;
    private readonly Func<byte[], ValueTask> _receive;
    private readonly Lock _telling = new();
    private bool _isDisposed;
    private volatile bool _isOpen;
    private int _isOver;
    private Task _writing = Task.CompletedTask;

    /// <summary>Both are called on another thread, and not after <see cref="Dispose"/>.</summary>
    /// <param name="receive">While it takes its time, the peer has to wait.</param>
    public TcpConnection(IPAddress ip, int port, Action<ConnectedCode> report, Func<byte[], ValueTask> receive)
    {
        (_report, _receive) = (report, receive);
        _ = Task.Run(() => Guarded(Read(ip, port)));
    }

    /// <summary>
    /// Both are needed: Dispose during connecting sets _isOver, and Read may still set _isOpen
    /// afterwards.
    /// </summary>
    public bool IsOpen => _isOpen && _isOver == 0;

    /// <summary>Messages never overtake each other.</summary>
    public bool CanWrite => IsOpen && _writing.IsCompleted;

    /// <summary>
    /// Call it only while CanWrite is true, or two writes could overlap. Inside Task.Run an
    /// exception from GetStream ends in the task and not at the caller.
    /// </summary>
    public void Write(byte[] bytes) =>
        _writing = Guarded(Task.Run(() => _client.GetStream().WriteAsync(bytes).AsTask()));

    public void Dispose()
    {
        lock (_telling)
            _isDisposed = true;
        Close();
    }

    /// <summary>
    /// True only for the first caller, so a failing read and a failing write give one report, and
    /// Dispose gives none. Disposing the client also makes a pending read fail, which ends Read.
    /// </summary>
    private bool Close()
    {
        var wasOpen = Interlocked.Exchange(ref _isOver, 1) == 0;
        _client.Dispose();
        return wasOpen;
    }

    private void Report(ConnectedCode code)
    {
        lock (_telling)
            if (!_isDisposed)
                _report(code);
    }

    private ValueTask Receive(byte[] body)
    {
        // The lock covers only the start of the receive: a pending one is awaited outside it, so a
        // full queue can't block Dispose.
        lock (_telling)
            return _isDisposed ? ValueTask.CompletedTask : _receive(body);
    }

    private async Task Guarded(Task work)
    {
        await work.ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        if (work is not { IsCompletedSuccessfully: true, Exception: null } && Close())
            Report(ConnectedCode.Failed);
    }

    private async Task Read(IPAddress ip, int port)
    {
        await _client.ConnectAsync(ip, port);
        var stream = _client.GetStream();
        _isOpen = true;
        Report(ConnectedCode.Succeeded);
        var head = new byte[sizeof(int)];
        while (true)
        {
            // Throws when the peer closes the connection, so even an orderly end is reported as
            // Failed.
            await stream.ReadExactlyAsync(head);
            // The length counts the body alone: 05 00 00 00 announces five bytes after these four.
            var length = BinaryPrimitives.ReadInt32LittleEndian(head);
            if (length is <= 0 or > LongestFrame)
                throw new InvalidDataException($"A frame of {length} bytes.");
            var body = new byte[length];
            await stream.ReadExactlyAsync(body);
            await Receive(body);
        }
    }
}
