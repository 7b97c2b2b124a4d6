using System.Text;

namespace Tolvan.Engine;

/// <summary>Bytes of any kind. Large ones stay in their file, and are read when and where they are wanted.</summary>
public sealed class RawData : Asset
{
    private readonly byte[]? _held;
    private readonly Func<int, int, Stream> _open;

    public RawData(string name, byte[] bytes)
        : this(name, bytes.Length, (start, length) => new MemoryStream(bytes, start, length)) => _held = bytes;

    internal RawData(string name, int length, Func<int, int, Stream> open)
        : base(name) => (Length, _open) = (length, open);

    public int Length { get; }

    public int BytesInMemory => _held?.Length ?? 0;

    public byte[] Bytes => _held ?? Open(0, Length).ReadBytes(Length);

    public string Text => Encoding.UTF8.GetString(Bytes);

    /// <summary>On any thread, and also after its bundle is gone.</summary>
    public Stream Open(int start, int length) => _open(start, length);
}
