namespace OrvoFramework.Core.Archive;

/// <summary>A saved record. One that is kept inside another also stands in <see cref="ArchiveRegister"/>.</summary>
public interface IArchiveInfo
{
    void Encode(ArchiveEncoder encoder);

    void Decode(ArchiveDecoder decoder);
}
