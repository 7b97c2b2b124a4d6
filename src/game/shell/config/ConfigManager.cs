/*
 * Reads the configuration into static properties, one step for each file. Steps pairs a file with
 * the action that reads it, Tables picks from these the files of the DataCfg bundle, and
 * ParseConfig runs the actions in order. Table and Parse build a BaseCfg from a loaded data table,
 * while GetCoreData reads the JSON of CoreData. Faults travel as OrvoException up to ParseConfig,
 * which turns them into a log line and false. The properties are null until their step has run, so
 * nothing may use them before ParseConfig has returned true.
 */
using System.Text.Json;
using OrvoFramework;
using OrvoFramework.Core.Log;
using OrvoFramework.Game;
using OrvoGame.Config.Activity;
using OrvoGame.Config.Guide;
using OrvoGame.Config.Home;
using OrvoGame.Config.IAP;
using OrvoGame.Config.Level;
using OrvoGame.Config.Pass;
using OrvoGame.Config.Player;
using OrvoGame.Config.World;
using Resource;

namespace OrvoGame.Config;

/// <summary>All tables of the game, once <see cref="ParseConfig"/> has read them.</summary>
public static class ConfigManager
{
    /// <summary>In the order in which they are read.</summary>
    private static readonly (AssetUri File, Action Read)[] Steps =
    [
        Table<LangCfgLine>(ResDefine.DataCfg.LangOb, static table => Lang = table),
        Table<TalkCfgLine>(ResDefine.DataCfg.TalkOb, static table => Talk = table),
        (ResDefine.Data.CoreData, static () => CoreData = GetCoreData()),
        Table<TalentCfgLine>(ResDefine.DataCfg.TalentOb, static table => Talent = table),
        Table<ExpCfgLine>(ResDefine.DataCfg.ExpOb, static table => Exp = table),
        Table<ElementCfgLine>(ResDefine.DataCfg.WorldElementOb, static table => Element = table),
        Table<FissionCfgLine>(ResDefine.DataCfg.WorldFissionOb, static table => Fission = table),
        Table<NpcCfgLine>(ResDefine.DataCfg.WorldNpcOb, static table => Npc = table),
        Table<MissionCfgLine>(ResDefine.DataCfg.WorldMissionOb, static table => Mission = table),
        Table<OrbCfgLine>(ResDefine.DataCfg.WorldOrbOb, static table => Orb = table),
        Table<ComboCfgLine>(ResDefine.DataCfg.WorldComboOb, static table => Combo = table),
        Table<BoxCfgLine>(ResDefine.DataCfg.WorldBoxOb, static table => Box = table),
        Table<BoxKindCfgLine>(ResDefine.DataCfg.WorldBoxKindOb, static table => BoxKind = table),
        Table<ElementUpCfg>(ResDefine.DataCfg.WorldElementupOb, static table => ElementUp = table),
        Table<JarCfgLine>(ResDefine.DataCfg.WorldJarOb, static table => Jar = table),
        Table<EffectCfgLine>(ResDefine.DataCfg.WorldEffectOb, static table => Effect = table),
        Table<ChainDetailCfgLine>(ResDefine.DataCfg.ChainOb, static table => ChainDetail = table),
        Table<ChainKindCfgLine>(ResDefine.DataCfg.ChainKindOb, static table => ChainKind = table),
        Table<DailyTradeCfgLine>(ResDefine.DataCfg.DailytradeOb, static table => DailyTrade = table),
        Table<BookCfgLine>(ResDefine.DataCfg.BookOb, static table => Book = table),
        Table<NormalShopCfgLine>(ResDefine.DataCfg.ShopOb, static table => NormalShop = table),
        Table<TradeShopCfgLine>(ResDefine.DataCfg.ShopTradeOb, static table => TradeShop = table),
        Table<DailyTaskCfgLine>(ResDefine.DataCfg.DailytaskOb, static table => DailyTask = table),
        Table<DailyTaskActiveCfgLine>(ResDefine.DataCfg.DailytaskActiveOb, static table => DailyActiveTask = table),
        Table<LevelCfgLine>(ResDefine.DataCfg.LevelOb, static table => Level = table),
        Table<CommonALevelCfgLine>(ResDefine.DataCfg.CommonLevelOb, static table => CommonLevel = table),
        Table<ChallengeALevelCfgLine>(ResDefine.DataCfg.ChallengeLevelOb, static table => ChallengeLevel = table),
        Table<LevelChestCfgLine>(ResDefine.DataCfg.LevelChestOb, static table => LevelChest = table),
        Table<StarChestCfgLine>(ResDefine.DataCfg.StarChestOb, static table => StarChest = table),
        Table<ChargeCfgLine>(ResDefine.DataCfg.ChargeOb, static table => Charge = table),
        Table<ChargeRewardCfgLine>(ResDefine.DataCfg.ChargeRewardOb, static table => ChargeReward = table),
        Table<BundleCfgLine>(ResDefine.DataCfg.BundleOb, static table => Bundle = table),
        Table<DailyRewardCfgLine>(ResDefine.DataCfg.DailyRewardOb, static table => DailyReward = table),
        Table<DailyChargeCfgLine>(ResDefine.DataCfg.DailyChargeOb, static table => DailyCharge = table),
        Table<DailyTierCfgLine>(ResDefine.DataCfg.DailyTierOb, static table => DailyTier = table),
        Table<PiggyBankCfgLine>(ResDefine.DataCfg.PiggybankOb, static table => PiggyBank = table),
        Table<ActivityCfgLine>(ResDefine.DataCfg.ActiveOb, static table => Activity = table),
        Table<ActivityRankRewardCfgLine>(
            ResDefine.DataCfg.ActiveRankRewardOb, static table => ActivityRankReward = table),
        Table<ActivityShopCfgLine>(ResDefine.DataCfg.ActiveShopOb, static table => ActivityShop = table),
        Table<GuideCfgLine>(ResDefine.DataCfg.GuideOb, static table => Guide = table),
        Table<TapGuideCfg>(ResDefine.DataCfg.TapGuideOb, static table => TapGuide = table),
        Table<PassCfgLine>(ResDefine.DataCfg.HonorPassOb, static table => Pass = table),
        Table<PassTierCfgLine>(ResDefine.DataCfg.HonorPassTierOb, static table => PassTiers = table),
    ];

    /// <summary>What must be loaded before <see cref="ParseConfig"/>.</summary>
    internal static readonly AssetUri[] Tables =
        [.. Steps.Select(static step => step.File).Where(static file => file.AssetPath == ResDefine.DataCfg.Bundle)];

    /// <summary>
    /// Lang.Load copies the texts out of this table, so after another ParseConfig the shown texts
    /// stay as they were until Load runs again.
    /// </summary>
    public static BaseCfg<LangCfgLine> Lang { get; private set; } = null!;
    public static BaseCfg<TalkCfgLine> Talk { get; private set; } = null!;
    /// <summary>
    /// The one property that is no BaseCfg: a single object with fixed fields, built by GetCoreData
    /// from JSON. Its step stands third, so when it fails on a first run, Lang and Talk are set and
    /// the tables from Talent on are still null.
    /// </summary>
    public static CoreData CoreData { get; private set; } = null!;
    public static BaseCfg<TalentCfgLine> Talent { get; private set; } = null!;
    public static BaseCfg<ExpCfgLine> Exp { get; private set; } = null!;
    public static BaseCfg<ElementCfgLine> Element { get; private set; } = null!;
    public static BaseCfg<FissionCfgLine> Fission { get; private set; } = null!;
    public static BaseCfg<NpcCfgLine> Npc { get; private set; } = null!;
    public static BaseCfg<MissionCfgLine> Mission { get; private set; } = null!;
    public static BaseCfg<OrbCfgLine> Orb { get; private set; } = null!;
    public static BaseCfg<ComboCfgLine> Combo { get; private set; } = null!;
    public static BaseCfg<BoxCfgLine> Box { get; private set; } = null!;
    public static BaseCfg<BoxKindCfgLine> BoxKind { get; private set; } = null!;
    public static BaseCfg<ElementUpCfg> ElementUp { get; private set; } = null!;
    public static BaseCfg<JarCfgLine> Jar { get; private set; } = null!;
    public static BaseCfg<EffectCfgLine> Effect { get; private set; } = null!;
    public static BaseCfg<ChainDetailCfgLine> ChainDetail { get; private set; } = null!;
    public static BaseCfg<ChainKindCfgLine> ChainKind { get; private set; } = null!;
    public static BaseCfg<DailyTradeCfgLine> DailyTrade { get; private set; } = null!;
    public static BaseCfg<BookCfgLine> Book { get; private set; } = null!;
    public static BaseCfg<NormalShopCfgLine> NormalShop { get; private set; } = null!;
    public static BaseCfg<TradeShopCfgLine> TradeShop { get; private set; } = null!;
    public static BaseCfg<DailyTaskCfgLine> DailyTask { get; private set; } = null!;
    /// <summary>
    /// Filled from DailytaskActiveOb; the words stand in another order than in the file and row
    /// type.
    /// </summary>
    public static BaseCfg<DailyTaskActiveCfgLine> DailyActiveTask { get; private set; } = null!;
    public static BaseCfg<LevelCfgLine> Level { get; private set; } = null!;
    /// <summary>
    /// Common and challenge levels have tables and row types of their own next to Level, so an id
    /// is unique only within one of them.
    /// </summary>
    public static BaseCfg<CommonALevelCfgLine> CommonLevel { get; private set; } = null!;
    public static BaseCfg<ChallengeALevelCfgLine> ChallengeLevel { get; private set; } = null!;
    public static BaseCfg<LevelChestCfgLine> LevelChest { get; private set; } = null!;
    public static BaseCfg<StarChestCfgLine> StarChest { get; private set; } = null!;
    public static BaseCfg<ChargeCfgLine> Charge { get; private set; } = null!;
    public static BaseCfg<ChargeRewardCfgLine> ChargeReward { get; private set; } = null!;
    public static BaseCfg<BundleCfgLine> Bundle { get; private set; } = null!;
    public static BaseCfg<DailyRewardCfgLine> DailyReward { get; private set; } = null!;
    public static BaseCfg<DailyChargeCfgLine> DailyCharge { get; private set; } = null!;
    public static BaseCfg<DailyTierCfgLine> DailyTier { get; private set; } = null!;
    public static BaseCfg<PiggyBankCfgLine> PiggyBank { get; private set; } = null!;
    public static BaseCfg<ActivityCfgLine> Activity { get; private set; } = null!;
    public static BaseCfg<ActivityRankRewardCfgLine> ActivityRankReward { get; private set; } = null!;
    public static BaseCfg<ActivityShopCfgLine> ActivityShop { get; private set; } = null!;
    public static BaseCfg<GuideCfgLine> Guide { get; private set; } = null!;
    public static BaseCfg<TapGuideCfg> TapGuide { get; private set; } = null!;
    public static BaseCfg<PassCfgLine> Pass { get; private set; } = null!;
    /// <summary>
    /// Set by the last step: once a first run has filled it, the other tables are there too.
    /// </summary>
    public static BaseCfg<PassTierCfgLine> PassTiers { get; private set; } = null!;

    /// <summary>Stops at the first table that lacks or has a fault, after naming it in the log.</summary>
    public static bool ParseConfig()
    {
        // Catches OrvoException only. Another kind of exception, such as a null reference in a
        // row's parser, goes on to the caller, so a reader must wrap the faults it expects.
        try
        {
            // Each step assigns its property as soon as it succeeds, and nothing is rolled back
            // when a later one fails. A second run puts new objects in place, so whoever kept a
            // table from the first still sees the old rows.
            foreach (var (_, read) in Steps)
                read();
            return true;
        }
        catch (OrvoException exception)
        {
            OLogger.OError(exception.Message);
            // The caller must stop here: the tables after the faulty one have not been read in
            // this run.
            return false;
        }
    }

    /// <summary>
    /// Only builds the pair; the file is not touched until ParseConfig calls the action. The
    /// property is assigned after Parse has returned, so a table with a bad row never gets into it.
    /// Only the asset name goes on to Parse, which is why the files listed in Tables must be loaded
    /// beforehand.
    /// </summary>
    private static (AssetUri, Action) Table<T>(AssetUri file, Action<BaseCfg<T>> keep)
        where T : class, IBaseCfgLine<T> => (file, () => keep(Parse<T>(file.AssetName)));

    /// <summary>
    /// Makes a whole table or throws; it never returns null or a part of the rows.
    /// </summary>
    private static BaseCfg<T> Parse<T>(string tableName)
        where T : class, IBaseCfgLine<T>
    {
        // Null means that no table of this name is at hand; the name goes into the message because
        // ParseConfig logs nothing else about the step.
        var table = DataManager.GetTable(tableName) ?? throw new OrvoException("can't get data table : " + tableName);
        var lines = new BaseCfg<T>();
        // BaseCfg.Parse has already logged the bad cell or the duplicate id and returned false.
        // Throwing here adds a second log line with the table's name and drops the rows read so
        // far.
        return lines.Parse(table) ? lines : throw new OrvoException(tableName + " cfg parse error");
    }

    /// <summary>
    /// A missing key and a wrong value take different ways out. Without "InitCoin" CoreData itself
    /// throws OrvoException "can't find key InitCoin", which passes the filter below unchanged.
    /// With "InitCoin": "5" GetInt32 throws InvalidOperationException, and with 1.5
    /// FormatException; both come out as "can't serialize core data".
    /// </summary>
    private static CoreData GetCoreData()
    {
        var data = AssetManager.CreateDataSync(ResDefine.Data.CoreData)
            ?? throw new OrvoException("can't get core data");
        try
        {
            // The document is disposed on return, and its elements can't be read after that. It
            // works because CoreData copies each number, and the whole price list, into its fields
            // while it is constructed; a member that read the JSON later would throw.
            using var json = JsonDocument.Parse(data);
            return new CoreData(json.RootElement);
        }
        catch (Exception exception) when (exception is JsonException or InvalidOperationException or FormatException)
        {
            // Turned into the one kind that ParseConfig catches; the cause goes along as the inner
            // exception.
            throw new OrvoException("can't serialize core data", exception);
        }
    }
}
