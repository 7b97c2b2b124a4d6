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
        using (var deflate = new DeflateStream(packed, CompressionLevel.Optimal))
            deflate.Write(stream.Bytes);
        return Convert.ToBase64String(packed.ToArray());
    }

    public static void Unpack(string text, Action<ArchiveDecoder> decode)
    {
        using var deflate = new DeflateStream(
            new MemoryStream(Convert.FromBase64String(text)), CompressionMode.Decompress);
        using var bytes = new MemoryStream();
        deflate.CopyTo(bytes);
        var decoder = new ArchiveDecoder(new ArchiveReadStream(bytes.ToArray()));
        decoder.Flush();
        decode(decoder);
    }
}
