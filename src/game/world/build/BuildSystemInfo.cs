using OrvoFramework.Core.Archive;
using OrvoGame.World.Build.Item;

namespace OrvoGame.World.Build;

/// <summary>The buildings' records by tile. Only saves from before 1.6.0 have houses and jars here.</summary>
public sealed class BuildSystemInfo : IArchiveInfo
{
    public List<BuildHouseInfo> HouseInfoList { get; } = [];

    public List<BuildJarInfo> JarInfoList { get; } = [];

    /// <summary>
    /// Of ruins; each is the record of its element, too. In a save both are written, and the one from here counts.
    /// </summary>
    public List<BuildUpgradeInfo> UpgradeList { get; } = [];

    public BuildUpgradeInfo? GetUpgradeInfo(Vector2Int position) => UpgradeList.Find(info => info.Position == position);

    public void Encode(ArchiveEncoder encoder)
    {
        encoder.WriteSubArray("HouseInfoList", HouseInfoList.ToArray());
        encoder.WriteSubArray("JarInfoList", JarInfoList.ToArray());
        encoder.WriteSubArray("UpgradeList", UpgradeList.ToArray());
    }

    public void Decode(ArchiveDecoder decoder)
    {
        HouseInfoList.AddRange(decoder.ReadSubList<BuildHouseInfo>("HouseInfoList"));
        JarInfoList.AddRange(decoder.ReadSubList<BuildJarInfo>("JarInfoList"));
        UpgradeList.AddRange(decoder.ReadSubList<BuildUpgradeInfo>("UpgradeList"));
    }
}
