using OrvoFramework.Core.Archive;

namespace OrvoGame.World.LootOrb;

/// <summary>The orbs of a world. Live orbs change their records in place.</summary>
public sealed class LootOrbLayerInfo : IArchiveInfo
{
    public List<LootOrbInfo> LootOrbInfoList { get; } = [];

    public void AddLootOrb(LootOrbInfo info) => LootOrbInfoList.Add(info);

    public void RemoveLootOrb(LootOrbInfo info) => LootOrbInfoList.Remove(info);

    /// <summary>Of the other orbs, and how far to keep away. Those without a name come close.</summary>
    public IEnumerable<(Vector2 Place, Vector2 Gap)> PlacesBeside(LootOrbInfo? self) =>
        from other in LootOrbInfoList
        where other != self
        let isBare = self?.NameID == 0 && other.NameID == 0
        select (other.Position, isBare ? LootOrbPlacement.BareSize : LootOrbPlacement.NamedSize);

    /// <summary>How many orbs there are, and the sum of their prices.</summary>
    public int[] GetOrbInfoData() =>
        [LootOrbInfoList.Count, LootOrbInfoList.Sum(WorldLootOrbDataHandler.GetLootOrbSalePrice)];

    public void Encode(ArchiveEncoder encoder) => encoder.WriteSubArray("LootOrbInfoList", LootOrbInfoList.ToArray());

    public void Decode(ArchiveDecoder decoder) =>
        LootOrbInfoList.AddRange(decoder.ReadSubList<LootOrbInfo>("LootOrbInfoList"));
}
