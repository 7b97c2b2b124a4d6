using OrvoFramework.Core.Archive;

namespace OrvoGame.World.LootOrb;

/// <summary>The orbs of a world. Live orbs change their records in place.</summary>
public sealed class LootOrbLayerInfo : IArchiveInfo
{
    public List<LootOrbInfo> LootOrbInfoList { get; } = [];

    public void AddLootOrb(LootOrbInfo info) => LootOrbInfoList.Add(info);

    public void RemoveLootOrb(LootOrbInfo info) => LootOrbInfoList.Remove(info);

    public IEnumerable<Vector2> PlacesBeside(LootOrbInfo? self) =>
        LootOrbInfoList.Where(info => info != self).Select(static info => info.Position);

    /// <summary>How many orbs there are, and the sum of their prices.</summary>
    public int[] GetOrbInfoData() =>
        [LootOrbInfoList.Count, LootOrbInfoList.Sum(WorldLootOrbDataHandler.GetLootOrbSalePrice)];

    public void Encode(ArchiveEncoder encoder) => encoder.WriteSubArray("LootOrbInfoList", LootOrbInfoList.ToArray());

    public void Decode(ArchiveDecoder decoder) =>
        LootOrbInfoList.AddRange(decoder.ReadSubList<LootOrbInfo>("LootOrbInfoList"));
}
