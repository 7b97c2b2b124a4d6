using OrvoFramework.Core.Archive;
using OrvoGame.Helper;

namespace OrvoGame.World.LootOrb;

/// <summary>An orb and what is still inside it.</summary>
public sealed class LootOrbInfo(
    Vector2 position, List<LootOrbItemInfo> itemList, int nameID = 0, LootOrbQuality quality = LootOrbQuality.Normal,
    bool needShowSfx = false)
    : IArchiveInfo
{
    /// <summary>Of a gift from outside: every piece is a record of the save.</summary>
    public const int MostPieces = 9999;

    public LootOrbInfo()
        : this(Vector2.Zero, [])
    {
    }

    public Vector2 Position { get; private set; } = position;

    /// <summary>The text under the orb; 0 for none.</summary>
    public int NameID { get; private set; } = nameID;

    public LootOrbQuality Quality { get; private set; } = quality;

    public List<LootOrbItemInfo> ItemList { get; } = itemList;

    /// <summary>It has yet to draw the eye with its beam. Not saved.</summary>
    public bool NeedShowSfx { get; private set; } = needShowSfx;

    public bool Holds(int id) => ItemList.Exists(item => item.ID == id);

    public void SetNameID(int value) => NameID = value;

    public void SetPosition(Vector2 value) => Position = value;

    public void SetQuality(LootOrbQuality value) => Quality = value;

    public void SetNeedShowSfx(bool value) => NeedShowSfx = value;

    /// <summary>The ids, the finest first.</summary>
    public List<int> GetSortedItemList() =>
        [.. ItemList.Select(static item => item.ID).OrderByDescending(WorldHelper.GetElementOrNpcQuality)];

    public void Encode(ArchiveEncoder encoder)
    {
        encoder.Write("Position", Position);
        encoder.Write("NameID", NameID);
        encoder.Write("Quality", (byte)Quality);
        encoder.WriteSubArray("ItemList", ItemList.ToArray());
    }

    public void Decode(ArchiveDecoder decoder)
    {
        Position = decoder.Read("Position", Position);
        NameID = decoder.Read("NameID", NameID);
        Quality = (LootOrbQuality)decoder.Read("Quality", (byte)Quality);
        ItemList.AddRange(decoder.ReadSubList<LootOrbItemInfo>("ItemList"));
    }
}
