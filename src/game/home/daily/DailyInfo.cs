/*
 * Groups the records of the daily features and saves each under its own name. TickSec moves only
 * the chest, trade and sign-in records; the calendar and the tasks get no tick here.
 */
using OrvoFramework.Core.Archive;

namespace OrvoGame.Home.Daily;

public sealed class DailyInfo : IArchiveInfo
{
    /// <summary>
    /// Decode assigns new values to these properties, so a record fetched before loading may no
    /// longer be the one in use.
    /// </summary>
    public DailyChestInfo ChestInfo { get; set; } = new();
    public DailyTradeInfo TradeInfo { get; set; } = new();
    public DailyRewardInfo RewardInfo { get; set; } = new();
    public DailyChargeInfo ChargeInfo { get; set; } = new();
    public DailyTaskInfo DailyTaskInfo { get; set; } = new();

    public void TickSec(int sec)
    {
        ChestInfo.TickSec(sec);
        TradeInfo.TickSec(sec);
        // Needs no seconds: it compares today's code with the last one seen and returns at once
        // while they match.
        RewardInfo.CheckDay();
    }

    public void Encode(ArchiveEncoder encoder)
    {
        encoder.WriteSub("ChestInfo", ChestInfo);
        encoder.WriteSub("TradeInfo", TradeInfo);
        encoder.WriteSub("RewardInfo", RewardInfo);
        encoder.WriteSub("ChargeInfo", ChargeInfo);
        encoder.WriteSub("DailyTaskInfo", DailyTaskInfo);
    }

    public void Decode(ArchiveDecoder decoder)
    {
        ChestInfo = decoder.ReadSub<DailyChestInfo>("ChestInfo");
        TradeInfo = decoder.ReadSub<DailyTradeInfo>("TradeInfo");
        RewardInfo = decoder.ReadSub<DailyRewardInfo>("RewardInfo");
        ChargeInfo = decoder.ReadSub<DailyChargeInfo>("ChargeInfo");
        DailyTaskInfo = decoder.ReadSub<DailyTaskInfo>("DailyTaskInfo");
    }
}
