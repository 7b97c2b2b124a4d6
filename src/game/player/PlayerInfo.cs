/*
 * Gathers one player's records into a single object that the archive code writes and reads by key.
 * A fresh object gets its records in one of two ways: Decode fills it from a file, or NewInfo
 * clears the player's preferences and builds blank records through InitInfo. PlayerManager then
 * hands these records to the rest of the game, and each save passes the object to Encode. A record
 * added here needs its line in InitInfo, Encode and Decode alike.
 */
using OrvoFramework.Core.Archive;
using OrvoGame.Data.Behavior;
using OrvoGame.Data.Instruction;
using OrvoGame.Guide;
using OrvoGame.Home;
using OrvoGame.Level;
using OrvoGame.Player.Activity;
using OrvoGame.Player.Bundle;
using OrvoGame.Player.Currency;
using OrvoGame.Player.IAP;
using OrvoGame.Player.Pass;
using OrvoGame.Player.Shop;
using OrvoGame.Player.Talent;

namespace OrvoGame.Player;

/// <summary>The root of the save. Empty until it is decoded or made new; complete from then on.</summary>
public sealed class PlayerInfo : IArchiveInfo
{
    /// <summary>Seconds played.</summary>
    public double GameTime { get; set; }

    /// <summary>Of the installation, as in the preferences.</summary>
    public string Luid { get; set; } = "";

    /// <summary>
    /// The null! only quiets the compiler. Until Decode or InitInfo has run, these records are null
    /// and using one throws.
    /// </summary>
    public VersionInfo Version { get; set; } = null!;
    public TalentInfo Talent { get; set; } = null!;
    public CurrencyInfo Currency { get; set; } = null!;
    public HomeInfo Home { get; set; } = null!;
    public LevelInfo Level { get; set; } = null!;
    public ShopInfo Shop { get; set; } = null!;
    public IAPInfo IAP { get; set; } = null!;
    public ActivityInfo Activity { get; set; } = null!;
    public PassInfo Pass { get; set; } = null!;
    public BehaviorDataInfo BehaviorData { get; set; } = null!;
    /// <summary>
    /// PlayerManager.Startup passes this record and BehaviorData to their managers right after
    /// loading, so both must be filled by then.
    /// </summary>
    public InstructionDataInfo InstructionData { get; set; } = null!;
    public GuideInfo Guide { get; set; } = null!;
    public BundleInfo Bundle { get; set; } = null!;
    public ItemOperateGuideDataInfo ItemOperateGuideData { get; set; } = null!;
    public HeadUpGuideInfo HeadUpGuide { get; set; } = null!;
    public OfflineInfo Offline { get; set; } = null!;
    public EarlierTerms Earlier { get; set; } = null!;

    /// <summary>
    /// Replaces each record with a blank one, dropping whatever was there. Luid is left alone,
    /// because PlayerManager.Startup settles it after loading, for new and loaded players alike.
    /// </summary>
    public void InitInfo()
    {
        GameTime = 0;
        Version = new();
        Talent = new();
        Currency = new();
        Home = new();
        Level = new();
        Shop = new();
        IAP = new();
        Activity = new();
        Pass = new();
        BehaviorData = new();
        InstructionData = new();
        Guide = new();
        Bundle = new();
        ItemOperateGuideData = new();
        HeadUpGuide = new();
        Offline = new();
        Earlier = new();
    }

    /// <summary>A new player, who also gets none of the last one's preferences.</summary>
    public void NewInfo()
    {
        PlayerPrefsKey.DeleteAllGamePlayerPrefs();
        InitInfo();
        // Needs the Version that InitInfo has just made; on a fresh object it would be null any
        // earlier.
        Version.RecordInstallInfo();
    }

    public void Encode(ArchiveEncoder encoder)
    {
        // Play time grows with every tick. Written as minor, it doesn't count as a change of
        // content, so ArchiveSystem can skip an automatic save when nothing else has moved.
        encoder.WriteMinor("GameTime", GameTime);
        encoder.Write("Luid", Luid);
        // The keys must equal those in Decode. If one is renamed on one side only, the record
        // comes back blank and its progress is gone without an error.
        encoder.WriteSub("Version", Version);
        encoder.WriteSub("Talent", Talent);
        encoder.WriteSub("Currency", Currency);
        encoder.WriteSub("Home", Home);
        encoder.WriteSub("Level", Level);
        encoder.WriteSub("Shop", Shop);
        encoder.WriteSub("IAP", IAP);
        encoder.WriteSub("Activity", Activity);
        encoder.WriteSub("Pass", Pass);
        encoder.WriteSub("BehaviorData", BehaviorData);
        encoder.WriteSub("InstructionData", InstructionData);
        encoder.WriteSub("Guide", Guide);
        encoder.WriteSub("Bundle", Bundle);
        encoder.WriteSub("ItemOperateGuideData", ItemOperateGuideData);
        encoder.WriteSub("HeadUpGuide", HeadUpGuide);
        encoder.WriteSub("Offline", Offline);
        encoder.WriteSub("Earlier", Earlier);
    }

    public void Decode(ArchiveDecoder decoder)
    {
        // The value already held is passed as the fallback, which on a fresh object is 0 here.
        GameTime = decoder.Read("GameTime", GameTime);
        Luid = decoder.Read("Luid", Luid);
        // A record that the file lacks is read as a new one, so a save written before that record
        // existed still decodes and leaves no null behind.
        Version = decoder.ReadSub<VersionInfo>("Version");
        Talent = decoder.ReadSub<TalentInfo>("Talent");
        Currency = decoder.ReadSub<CurrencyInfo>("Currency");
        Home = decoder.ReadSub<HomeInfo>("Home");
        Level = decoder.ReadSub<LevelInfo>("Level");
        Shop = decoder.ReadSub<ShopInfo>("Shop");
        IAP = decoder.ReadSub<IAPInfo>("IAP");
        Activity = decoder.ReadSub<ActivityInfo>("Activity");
        Pass = decoder.ReadSub<PassInfo>("Pass");
        BehaviorData = decoder.ReadSub<BehaviorDataInfo>("BehaviorData");
        InstructionData = decoder.ReadSub<InstructionDataInfo>("InstructionData");
        Guide = decoder.ReadSub<GuideInfo>("Guide");
        Bundle = decoder.ReadSub<BundleInfo>("Bundle");
        ItemOperateGuideData = decoder.ReadSub<ItemOperateGuideDataInfo>("ItemOperateGuideData");
        HeadUpGuide = decoder.ReadSub<HeadUpGuideInfo>("HeadUpGuide");
        Offline = decoder.ReadSub<OfflineInfo>("Offline");
        Earlier = decoder.ReadSub<EarlierTerms>("Earlier");
    }
}
