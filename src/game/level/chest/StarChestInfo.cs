/*
 * Keeps the star chest's progress for the archive; StarChestSystem adds the stars, takes a chest's
 * target off at a claim and moves CurrentLevel, a zero-based index, on.
 */
using OrvoFramework.Core.Archive;

namespace OrvoGame.Level;

public sealed class StarChestInfo : IArchiveInfo
{
    /// <summary>Towards the current chest.</summary>
    public int Stars { get; set; }
    public int CurrentLevel { get; set; }

    public void Encode(ArchiveEncoder encoder)
    {
        encoder.Write("Stars", Stars);
        encoder.Write("CurrentLevel", CurrentLevel);
    }

    public void Decode(ArchiveDecoder decoder)
    {
        Stars = decoder.Read("Stars", Stars);
        CurrentLevel = decoder.Read("CurrentLevel", CurrentLevel);
    }
}
