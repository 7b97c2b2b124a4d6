/*
 * Turns a record into text and back: Pack encodes into a memory stream, compresses those bytes
 * with zlib and writes them as Base64, and Unpack undoes the steps in reverse order. The caller's
 * delegate decides what is encoded, so both delegates must agree on the fields.
 */
using System.IO.Compression;

namespace OrvoFramework.Core.Archive;

/// <summary>A record as a short text, which another may hold.</summary>
public static class ArchiveText
{
    public static string Pack(Action<ArchiveEncoder> encode)
    {
        var stream = new ArchiveWriteStream();
        var encoder = new ArchiveEncoder(stream);
        encode(encoder);
        encoder.Flush();
        using var packed = new MemoryStream();
        // The inner block closes the compressor before the bytes are taken, as its last block and
        // checksum are only written on closing.
        using (var zlib = new ZLibStream(packed, CompressionLevel.Optimal))
            zlib.Write(stream.Bytes);
        return Convert.ToBase64String(packed.ToArray());
    }

    public static void Unpack(string text, Action<ArchiveDecoder> decode)
    {
        using var zlib = new ZLibStream(
            new MemoryStream(Convert.FromBase64String(text)), CompressionMode.Decompress);
        using var bytes = new MemoryStream();
        zlib.CopyTo(bytes);
        var decoder = new ArchiveDecoder(new ArchiveReadStream(bytes.ToArray()));
        decoder.Flush();
        decode(decoder);
    }
}
