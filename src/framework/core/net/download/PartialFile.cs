using OrvoFramework.Helper;

namespace OrvoFramework.AppUpdate;

/// <summary>What has arrived of a download, beside its target, with a note on what it is the beginning of.</summary>
internal sealed class PartialFile(string target)
{
    private FileStream _stream = null!;

    public string Target => target;

    public string Path { get; } = target + ".tmp";

    public long Length => _stream.Length;

    private string NotePath => Path + ".source";

    public void Open()
    {
        _stream = new FileStream(Path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.Read, bufferSize: 0);
        _stream.Seek(0, SeekOrigin.End);
    }

    /// <summary>Bytes of any other source are thrown away. Addresses can be secret, so a digest is noted.</summary>
    public void ContinueWith(string source, long size)
    {
        var note = MD5Helpter.GetMD5Hash($"{source} {size}");
        if (Length <= size && File.Exists(NotePath) && File.ReadAllText(NotePath) == note)
            return;
        Empty();
        File.WriteAllText(NotePath, note);
    }

    public void Empty() => _stream.SetLength(0);

    public void Append(ReadOnlySpan<byte> bytes) => _stream.Write(bytes);

    public void Finish()
    {
        _stream.Flush(flushToDisk: true);
        Close();
    }

    public void Close() => _stream?.Dispose();

    public void MoveOntoTarget()
    {
        File.Delete(NotePath);
        BusyFile.Move(Path, target);
    }

    public void Delete()
    {
        File.Delete(NotePath);
        File.Delete(Path);
    }
}
