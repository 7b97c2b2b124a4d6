using OrvoFramework.Core.Archive;
using OrvoFramework.Core.Event;
using OrvoGame.Config;
using OrvoGame.Config.Home;
using OrvoGame.Helper;

namespace OrvoGame.Home.Daily;

/// <summary>
/// A trader's order for some things of one kind, drawn anew every day. No window shows it; the shop's daily offers are
/// <see cref="OrvoGame.Player.Shop.ShopTrade"/>.
/// </summary>
public sealed class DailyTradeInfo : IArchiveInfo
{
    private static readonly DailyTradeStateChangedEvent Changed = new();

    /// <summary>0 while there is none.</summary>
    public int TradeID { get; set; }

    /// <summary>Until the next is drawn.</summary>
    public int CountSeconds { get; set; } = 300;
    public int CollectCurCount { get; set; }
    public bool IsRead { get; set; }

    public int RequireElementID => Row?.RequireID ?? 0;

    public int CollectMaxCount => Row?.RequireCount ?? 0;

    private DailyTradeCfgLine? Row => IsValid() ? ConfigManager.DailyTrade[TradeID] : null;

    public bool IsValid() => TradeID != 0;

    public bool IsReady() => IsValid() && CollectCurCount >= CollectMaxCount;

    /// <summary>Its day is over.</summary>
    public bool IsTimeLimit() => CountSeconds == 0;

    /// <summary>Drawn this very second.</summary>
    public bool IsNew() => CountSeconds == Configure.Home.DAILY_TRADE_TIME;

    /// <summary>The player has seen it.</summary>
    public void Mark() => IsRead = true;

    public int GetRemainCount() => Math.Clamp(CollectMaxCount - CollectCurCount, 0, CollectMaxCount);

    public void TickSec(int sec)
    {
        if (CountSeconds < 0)
            return;
        CountSeconds = Math.Max(CountSeconds - sec, 0);
        if (CountSeconds == 0)
            GenerateNext();
        EventManager.SendGuarded(Changed);
    }

    public void GenerateNext()
    {
        var power = HomeManager.GetDragonPower();
        var rows = ConfigManager.DailyTrade.GetLineList().Values.Where(row => row.DragonPower <= power);
        TradeID = MiscHelper.DrawByWeight([.. rows], static row => row.Weight)?.ID ?? 1;
        (CountSeconds, CollectCurCount, IsRead) = (Configure.Home.DAILY_TRADE_TIME, 0, false);
    }

    public void AddCollectCount(int count)
    {
        CollectCurCount = Math.Clamp(CollectCurCount + count, 0, CollectMaxCount);
        EventManager.SendGuarded(Changed);
    }

    /// <summary>The countdown to the next one runs on.</summary>
    public void Complete()
    {
        (TradeID, CollectCurCount) = (0, -1);
        EventManager.SendGuarded<DailyTradeCompleteEvent>();
    }

    public void Encode(ArchiveEncoder encoder)
    {
        encoder.Write("TradeID", TradeID);
        encoder.WriteMinor("CountSeconds", CountSeconds);
        encoder.Write("CollectCurCount", CollectCurCount);
        encoder.Write("IsRead", IsRead);
    }

    public void Decode(ArchiveDecoder decoder)
    {
        TradeID = decoder.Read("TradeID", TradeID);
        CountSeconds = decoder.Read("CountSeconds", CountSeconds);
        CollectCurCount = decoder.Read("CollectCurCount", CollectCurCount);
        IsRead = decoder.Read("IsRead", IsRead);
    }
}
