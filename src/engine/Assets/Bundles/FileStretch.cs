/*
 * Gives a range of an open file as a stream that only reads forward. It keeps its own position and
 * passes it with each read, so stretches of one file don't disturb each other. It doesn't close
 * the handle, which must stay open while it is read.
 */
using Microsoft.Win32.SafeHandles;

namespace Tolvan.Engine;

/// <summary>A stretch of an open file, front to back. Several may read the same file, on any thread.</summary>
internal sealed class FileStretch(SafeFileHandle file, long start, int length) : Stream
{
    private int _done;

    public override bool CanRead => true;

    public override bool CanSeek => false;

    public override bool CanWrite => false;

    public override long Length => length;

    public override long Position
    {
        get => _done;
        set => throw new NotSupportedException();
    }

    public override int Read(Span<byte> buffer)
    {
        // With a length of 100 and 90 done, a buffer of 64 gets at most 10.
        var wanted = Math.Min(buffer.Length, length - _done);
        // The regular end, or an empty buffer. Below, 0 bytes can only mean that the file is too
        // short.
        if (wanted == 0)
            return 0;
        var count = RandomAccess.Read(file, buffer[..wanted], start + _done);
        _done += count;
        return count > 0 ? count : throw new InvalidDataException("The bundle ends too early.");
    }

    public override int Read(byte[] buffer, int offset, int count) => Read(buffer.AsSpan(offset, count));

    public override void Flush()
    {
    }

    public override long Seek(long offset, SeekOrigin origin) => throw new NotSupportedException();

    public override void SetLength(long value) => throw new NotSupportedException();

    public override void Write(byte[] buffer, int offset, int count) => throw new NotSupportedException();
}
