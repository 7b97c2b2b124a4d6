using OrvoFramework.Core.Archive;

namespace OrvoGame.World.LootOrb;

/// <summary>The orbs of a world. Live orbs change their records in place.</summary>
public sealed class LootOrbLayerInfo : IArchiveInfo
{
    public List<LootOrbInfo> LootOrbInfoList { get; } = [];

    public void AddLootOrb(LootOrbInfo info) => LootOrbInfoList.Add(info);

    public void RemoveLootOrb(LootOrbInfo info) => LootOrbInfoList.Remove(info);

    /// <summary>What the other orbs take up. Those without a name come close to each other.</summary>
    public List<Rect> GetTaken(LootOrbInfo? self)
    {
        var taken = new List<Rect>();
        foreach (var other in LootOrbInfoList)
            if (other != self)
                taken.Add(LootOrbPlacement.Around(other.Position, isBare: self?.NameID == 0 && other.NameID == 0));
        return taken;
    }

    /// <summary>How many orbs there are, and the sum of their prices.</summary>
    public int[] GetOrbInfoData() =>
        [LootOrbInfoList.Count, LootOrbInfoList.Sum(WorldLootOrbDataHandler.GetLootOrbSalePrice)];

    public void Encode(ArchiveEncoder encoder) => encoder.WriteSubArray("LootOrbInfoList", LootOrbInfoList.ToArray());

    public void Decode(ArchiveDecoder decoder) =>
        LootOrbInfoList.AddRange(decoder.ReadSubList<LootOrbInfo>("LootOrbInfoList"));
}
