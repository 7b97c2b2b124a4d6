/*
 * Lets a test state the content of a saved object as a lambda instead of a class of its own.
 * Reread flushes the encoder before it takes the bytes, and Read flushes the decoder before
 * handing it out.
 */
using OrvoFramework.Core.Archive;

namespace OrvoFramework.Tests.Core.Archive;

/// <summary>A saved record whose fields the test writes and reads itself.</summary>
public class Record : IArchiveInfo
{
    public Record()
    {
    }

    public Record(Action<ArchiveEncoder> write) => Writer = write;

    public Action<ArchiveEncoder>? Writer { get; init; }

    /// <summary>
    /// Reads from an empty stream until Decode replaces it, so it is not null on a record that was
    /// never decoded.
    /// </summary>
    public ArchiveDecoder Fields { get; private set; } = new(new ArchiveReadStream());

    public void Encode(ArchiveEncoder encoder) => Writer?.Invoke(encoder);

    /// <summary>
    /// Keeps the decoder itself, so the test picks the fields to read afterwards.
    /// </summary>
    public void Decode(ArchiveDecoder decoder) => Fields = decoder;

    /// <summary>What a file would hold, read back.</summary>
    public static ArchiveDecoder Reread(Action<ArchiveEncoder> write)
    {
        var stream = new ArchiveWriteStream();
        var encoder = new ArchiveEncoder(stream);
        write(encoder);
        encoder.Flush();
        return Read(stream.GetRawBuffer());
    }

    public static ArchiveDecoder Read(byte[] entries)
    {
        var decoder = new ArchiveDecoder(new ArchiveReadStream(entries));
        decoder.Flush();
        return decoder;
    }
}

public sealed class OtherRecord : Record;
