/*
 * Keeps the purchase counts that BundleSystem reads and raises, and saves them with the archive.
 */
using OrvoFramework.Core.Archive;

namespace OrvoGame.Player.Bundle;

public sealed class BundleInfo : IArchiveInfo
{
    /// <summary>Purchases by bundle id.</summary>
    public Dictionary<int, int> BuyInfo { get; set; } = [];

    /// <summary>
    /// Decode must use the same key, or saved counts aren't found.
    /// </summary>
    public void Encode(ArchiveEncoder encoder) => encoder.WriteDictionary("_buyInfo", BuyInfo);

    public void Decode(ArchiveDecoder decoder) => BuyInfo = decoder.ReadDictionary("_buyInfo", BuyInfo);
}
