using OrvoGame.Config;

namespace OrvoGame.Home.Daily;

/// <summary>The chest that refills by itself, the gifts for signing in, and the trader's order.</summary>
public sealed class DailySystem
{
    private readonly DailyInfo _info = HomeManager.GetDailyInfo();

    public DailySystem() => _info.RewardInfo.CheckDay();

    /// <summary>The thing or worker that a day of the round gives, from 0.</summary>
    public static int GetDailyReward(int index) => ConfigManager.DailyReward[index + 1]!.Reward;

    public void TickSec(int sec) => _info.TickSec(sec);

    public bool IsDailyChestReady() => _info.ChestInfo.CountSeconds <= 0;

    public bool IsDailyChestBig() => _info.ChestInfo.IsBig;

    public int GetDailyChestBoxIndex() => _info.ChestInfo.BoxIndex;

    public int GetDailyChestCountSeconds() => _info.ChestInfo.CountSeconds;

    /// <summary>It is ready now.</summary>
    public void BringDailyChest() => _info.ChestInfo.TickSec(_info.ChestInfo.CountSeconds);

    public void DailyChestGenerateNext() => _info.ChestInfo.GenerateNext();

    public int GetDailyRewardClaimDayCount() => _info.RewardInfo.ClaimedDayCount;

    /// <summary>The day of the round that is next, from 0.</summary>
    public int GetDailyRewardClaimIndex() => GetDailyRewardClaimDayCount() % Configure.DailyReward.ROUND;

    public int GetDailyRewardReward() => GetDailyReward(GetDailyRewardClaimIndex());

    public bool IsDailyRewardCanClaim() => _info.RewardInfo.CanClaim();

    /// <summary>Books today's gift, unless it is taken.</summary>
    public bool IsDailyRewardClaim() => _info.RewardInfo.Claim();

    /// <summary>For developers: today's gift can be had again.</summary>
    public void ResetDailyReward() => _info.RewardInfo.ResetLastClaimDay();

    public void DailyTradeGenerateIfNotGenerated()
    {
        if (!_info.TradeInfo.IsValid())
            _info.TradeInfo.GenerateNext();
    }

    /// <summary>How many the player could hand in now.</summary>
    public int GetCollectTradeElementCount() => DailyTradeHandIn.FindGoods(_info.TradeInfo).Count;

    public void CollectTradeElement() => DailyTradeHandIn.Play(_info.TradeInfo);
}
