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
    public static BaseCfg<LangCfgLine> Lang { get; private set; } = null!;
    public static BaseCfg<TalkCfgLine> Talk { get; private set; } = null!;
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
    public static BaseCfg<DailyTaskActiveCfgLine> DailyActiveTask { get; private set; } = null!;
    public static BaseCfg<LevelCfgLine> Level { get; private set; } = null!;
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
    public static BaseCfg<PassTierCfgLine> PassTiers { get; private set; } = null!;

    /// <summary>Stops at the first table that lacks or has a fault, after naming it in the log.</summary>
    public static bool ParseConfig()
    {
        try
        {
            Lang = Parse<LangCfgLine>("lang.ob");
            Talk = Parse<TalkCfgLine>("talk.ob");
            CoreData = GetCoreData();
            Talent = Parse<TalentCfgLine>("talent.ob");
            Exp = Parse<ExpCfgLine>("exp.ob");
            Element = Parse<ElementCfgLine>("world_element.ob");
            Fission = Parse<FissionCfgLine>("world_fission.ob");
            Npc = Parse<NpcCfgLine>("world_npc.ob");
            Mission = Parse<MissionCfgLine>("world_mission.ob");
            Orb = Parse<OrbCfgLine>("world_orb.ob");
            Combo = Parse<ComboCfgLine>("world_combo.ob");
            Box = Parse<BoxCfgLine>("world_box.ob");
            BoxKind = Parse<BoxKindCfgLine>("world_box_kind.ob");
            ElementUp = Parse<ElementUpCfg>("world_elementup.ob");
            Jar = Parse<JarCfgLine>("world_jar.ob");
            Effect = Parse<EffectCfgLine>("world_effect.ob");
            ChainDetail = Parse<ChainDetailCfgLine>("chain.ob");
            ChainKind = Parse<ChainKindCfgLine>("chain_kind.ob");
            DailyTrade = Parse<DailyTradeCfgLine>("dailytrade.ob");
            Book = Parse<BookCfgLine>("book.ob");
            NormalShop = Parse<NormalShopCfgLine>("shop.ob");
            TradeShop = Parse<TradeShopCfgLine>("shop_trade.ob");
            DailyTask = Parse<DailyTaskCfgLine>("dailytask.ob");
            DailyActiveTask = Parse<DailyTaskActiveCfgLine>("dailytask_active.ob");
            Level = Parse<LevelCfgLine>("level.ob");
            CommonLevel = Parse<CommonALevelCfgLine>("common_level.ob");
            ChallengeLevel = Parse<ChallengeALevelCfgLine>("challenge_level.ob");
            LevelChest = Parse<LevelChestCfgLine>("level_chest.ob");
            StarChest = Parse<StarChestCfgLine>("star_chest.ob");
            Charge = Parse<ChargeCfgLine>("charge.ob");
            ChargeReward = Parse<ChargeRewardCfgLine>("charge_reward.ob");
            Bundle = Parse<BundleCfgLine>("bundle.ob");
            DailyReward = Parse<DailyRewardCfgLine>("daily_reward.ob");
            DailyCharge = Parse<DailyChargeCfgLine>("daily_charge.ob");
            DailyTier = Parse<DailyTierCfgLine>("daily_tier.ob");
            PiggyBank = Parse<PiggyBankCfgLine>("piggybank.ob");
            Activity = Parse<ActivityCfgLine>("active.ob");
            ActivityRankReward = Parse<ActivityRankRewardCfgLine>("active_rank_reward.ob");
            ActivityShop = Parse<ActivityShopCfgLine>("active_shop.ob");
            Guide = Parse<GuideCfgLine>("guide.ob");
            TapGuide = Parse<TapGuideCfg>("tap_guide.ob");
            Pass = Parse<PassCfgLine>("honor_pass.ob");
            PassTiers = Parse<PassTierCfgLine>("honor_pass_tier.ob");
            return true;
        }
        catch (OrvoException exception)
        {
            OLogger.OError(exception.Message);
            return false;
        }
    }

    private static BaseCfg<T> Parse<T>(string tableName)
        where T : class, IBaseCfgLine<T>
    {
        var table = DataManager.GetTable(tableName) ?? throw new OrvoException("can't get data table : " + tableName);
        var lines = new BaseCfg<T>();
        return lines.Parse(table) ? lines : throw new OrvoException(tableName + " cfg parse error");
    }

    private static CoreData GetCoreData()
    {
        var data = AssetManager.CreateDataSync(ResDefine.Data.CoreData)
            ?? throw new OrvoException("can't get core data");
        try
        {
            using var json = JsonDocument.Parse(data);
            return new CoreData(json.RootElement);
        }
        catch (Exception exception) when (exception is JsonException or InvalidOperationException or FormatException)
        {
            throw new OrvoException("can't serialize core data", exception);
        }
    }
}
