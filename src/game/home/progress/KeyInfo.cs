/*
 * Carries three key counters through saving and loading, whereas KeySystem works out new keys from
 * stars and dragon power.
 */
using OrvoFramework.Core.Archive;

namespace OrvoGame.Home;

/// <summary>Keys as older saves counted them.</summary>
public sealed class KeyInfo : IArchiveInfo
{
    public int Count { get; set; }
    public int CollectCur { get; set; }
    public int CollectMax { get; set; }

    public void Encode(ArchiveEncoder encoder)
    {
        encoder.Write("Count", Count);
        encoder.Write("CollectCur", CollectCur);
        encoder.Write("CollectMax", CollectMax);
    }

    /// <summary>
    /// A key missing from the save leaves its counter unchanged.
    /// </summary>
    public void Decode(ArchiveDecoder decoder)
    {
        Count = decoder.Read("Count", Count);
        CollectCur = decoder.Read("CollectCur", CollectCur);
        CollectMax = decoder.Read("CollectMax", CollectMax);
    }
}
