using OrvoFramework.Core.Archive;

namespace OrvoGame.Home.Daily;

public sealed class DailyTradeInfo : IArchiveInfo
{
    /// <summary>0 while there is none.</summary>
    public int TradeID { get; set; }

    /// <summary>Until the next is drawn.</summary>
    public int CountSeconds { get; set; } = 300;
    public int CollectCurCount { get; set; }
    public bool IsRead { get; set; }

    public void Encode(ArchiveEncoder encoder)
    {
        encoder.Write("TradeID", TradeID);
        encoder.Write("CountSeconds", CountSeconds);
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
