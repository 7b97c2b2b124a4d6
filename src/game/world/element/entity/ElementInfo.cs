using OrvoFramework.Core.Archive;
using OrvoFramework.Core.Base;
using OrvoGame.Config;
using OrvoGame.Helper;
using OrvoGame.World.Build.Item;

namespace OrvoGame.World.Element.Entity;

/// <summary>What is saved of an element. The live one changes it in place.</summary>
public sealed class ElementInfo : BaseObject, IArchiveInfo
{
    /// <summary>For <see cref="Decode"/>.</summary>
    public ElementInfo()
    {
    }

    public ElementInfo(int elementID)
        : this(elementID, 0, WorldHelper.GetElementRandomClickRemainFromCfg(elementID))
    {
    }

    /// <param name="itemElementInfo">Of an element that comes back out of an orb: a building keeps its state.</param>
    public ElementInfo(int elementID, short fissionCount, int clickRemain, ElementInfo? itemElementInfo = null)
    {
        ElementID = elementID;
        FissionCount = fissionCount;
        ClickRemain = clickRemain;
        Hp = (short)(ConfigManager.Element[elementID]?.Hp ?? 0);
        JarInfo = itemElementInfo?.JarInfo ?? new BuildJarInfo();
        HouseInfo = itemElementInfo?.HouseInfo ?? new BuildHouseInfo();
        UpgradeInfo = itemElementInfo?.UpgradeInfo ?? new BuildUpgradeInfo();
        IsStarGift = itemElementInfo?.IsStarGift == true;
        GivenDragonPower = itemElementInfo?.GivenDragonPower ?? 0;
    }

    public int ElementID { get; set; }

    public short FissionCount { get; set; }

    public short AutoFissionCount { get; set; }

    /// <summary>By kind: taps left, seconds of an offer, or what a pile holds.</summary>
    public int ClickRemain { get; set; }

    public short Hp { get; set; }

    /// <summary>What the element has added to the player's dragon power, and takes along when it goes.</summary>
    public int GivenDragonPower { get; set; }

    /// <summary>A star of the level that is being played has given it, and it is as it was.</summary>
    public bool IsStarGift { get; set; }

    public BuildJarInfo JarInfo { get; set; } = null!;

    public BuildHouseInfo HouseInfo { get; set; } = null!;

    public BuildUpgradeInfo UpgradeInfo { get; set; } = null!;

    public void IncFissionCount() => FissionCount++;

    public void IncAutoFissionCount() => AutoFissionCount++;

    public void DecHp(int value) => Hp = (short)Math.Max(Hp - Math.Max(value, 0), 0);

    public void Encode(ArchiveEncoder encoder)
    {
        encoder.Write("id", ElementID);
        encoder.Write("fc", FissionCount);
        encoder.Write("a_fc", AutoFissionCount);
        encoder.Write("cr", ClickRemain);
        encoder.Write("hp", Hp);
        encoder.WriteSub("JarInfo", JarInfo);
        encoder.WriteSub("HouseInfo", HouseInfo);
        encoder.WriteSub("UpgradeInfo", UpgradeInfo);
        if (GivenDragonPower != 0)
            encoder.Write("dp", GivenDragonPower);
        if (IsStarGift)
            encoder.Write("gift", IsStarGift);
    }

    public void Decode(ArchiveDecoder decoder)
    {
        ElementID = decoder.Read("id", ElementID);
        FissionCount = Math.Max(decoder.Read("fc", FissionCount), (short)0);
        AutoFissionCount = decoder.Read("a_fc", AutoFissionCount);
        ClickRemain = decoder.Read("cr", ClickRemain);
        Hp = decoder.Read("hp", Hp);
        JarInfo = decoder.ReadSub<BuildJarInfo>("JarInfo");
        HouseInfo = decoder.ReadSub<BuildHouseInfo>("HouseInfo");
        UpgradeInfo = decoder.ReadSub<BuildUpgradeInfo>("UpgradeInfo");
        GivenDragonPower = decoder.Read("dp", GivenDragonPower);
        IsStarGift = decoder.Read("gift", IsStarGift);
        if (ClickRemain < 0)
            ClickRemain = WorldHelper.GetElementRandomClickRemainFromCfg(ElementID);
    }
}
