using OrvoFramework.Core.Log;
using OrvoFramework.Core.Security;

namespace OrvoFramework.Core.Archive;

/// <summary>
/// One save file, for saves (<see cref="Encode"/>, then <see cref="Save"/>) or one load (<see cref="Load"/>, then
/// <see cref="Decode"/>). A failure is logged, reported and returned as false.
/// </summary>
public sealed class ArchiveCodec
{
    public const string Header = "orvo";
    public const int ForceVersionCode = 1;
    public const int CurrentVersionCode = 1;

    private const int LengthOffset = 8;
    private const int BodyOffset = 16;

    private readonly string _archivePath;
    private readonly ArchiveReadStream _readStream = new();
    private readonly ArchiveDecoder _decoder;
    private readonly ArchiveWriteStream _writeStream = new();
    private bool _isUnusable;
    private int _version;

    public ArchiveCodec(string archivePath)
    {
        _archivePath = archivePath;
        _decoder = new ArchiveDecoder(_readStream);
    }

    /// <summary>After a load: a newer version has written it, in a way of which this one understands only a part.</summary>
    public bool IsTooNew => _decoder.HasUnknownKinds || (_isUnusable && _version > CurrentVersionCode);

    public bool Encode(IArchiveInfo root) => Try("ArchiveEncodeException:", () =>
    {
        _writeStream.Clear();
        foreach (var letter in Header)
            _writeStream.WriteInt8((byte)letter);
        _writeStream.WriteInt32(CurrentVersionCode);
        _writeStream.WriteInt32(0);
        _writeStream.WriteUInt32(0);
        var encoder = new ArchiveEncoder(_writeStream);
        root.Encode(encoder);
        encoder.Flush();
    });

    /// <summary>
    /// Of what was encoded, without the minor values: the same for two saves in one run that differ in nothing else.
    /// </summary>
    public int Hash() => _writeStream.HashMajor();

    public bool Save() => Try("ArchiveSaveException:", () => Seal()) && _writeStream.Save(_archivePath);

    /// <summary>The finished file, for a caller that writes it. Logs nothing, and may run on any thread.</summary>
    public ReadOnlySpan<byte> Seal()
    {
        var checksum = Crc32.Calculate(_writeStream.Bytes[BodyOffset..]);
        _writeStream.Seek(LengthOffset, SeekOrigin.Begin);
        _writeStream.WriteInt32((int)_writeStream.Length);
        _writeStream.WriteUInt32(checksum);
        return _writeStream.Bytes;
    }

    public bool Load()
    {
        if (!_readStream.Load(_archivePath))
            return false;
        var isValid = false;
        var hasEnded = Try("ArchiveLoadException:", () =>
        {
            isValid = CheckHeader();
            if (isValid)
                _decoder.Flush();
        });
        _isUnusable = !isValid || !hasEnded;
        return !_isUnusable;
    }

    public bool Decode(IArchiveInfo root)
    {
        _isUnusable = !Try("ArchiveDecodeException:", () => root.Decode(_decoder));
        return !_isUnusable;
    }

    /// <summary>
    /// After a failed load: moves a file of no use out of the way, so that nothing overwrites it. One that only
    /// could not be read stays where it is.
    /// </summary>
    public void SetAside()
    {
        if (_isUnusable)
            UnusableFile.SetAside(_archivePath);
    }

    private static bool Try(string failure, Action step)
    {
        try
        {
            step();
            return true;
        }
        catch (Exception exception)
        {
            OLogger.OError(exception.ToString());
            OrvoHooks.CrashReport?.Invoke(new OrvoException(failure + exception, exception));
            return false;
        }
    }

    private bool CheckHeader()
    {
        foreach (var letter in Header)
            if (!_readStream.CanRead() || _readStream.ReadInt8() != letter)
                return Refuse("is invalid orvo archive file");
        _version = _readStream.ReadInt32();
        if (_version < ForceVersionCode)
            return Refuse($"force require version {ForceVersionCode}, current is {_version}");
        var length = _readStream.ReadInt32();
        if (length != _readStream.Length)
            return Refuse($"error archive file length, expect : {length}, but now : {_readStream.Length}");
        return _readStream.ReadUInt32() == Crc32.Calculate(_readStream.Bytes[BodyOffset..])
            || Refuse("archive data is broken");
    }

    private static bool Refuse(string message)
    {
        OLogger.OError(message);
        OrvoHooks.CrashReport?.Invoke(new OrvoException(message));
        return false;
    }
}
