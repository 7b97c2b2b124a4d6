using System.Text;

namespace Tolvan.Engine;

public sealed class RawData(string name, byte[] bytes) : Asset(name)
{
    public byte[] Bytes { get; } = bytes;

    public string Text => Encoding.UTF8.GetString(Bytes);
}
