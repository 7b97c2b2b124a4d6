using OrvoFramework.Core.Archive;

namespace OrvoGame.Home.Daily;

/// <summary>The calendar of daily bundles.</summary>
public sealed class DailyChargeInfo : IArchiveInfo
{
    /// <summary>A bit for each day bought in this turn.</summary>
    public int State { get; set; }
    public int Turn { get; set; }

    /// <summary>A bit for each reward taken for several days.</summary>
    public int SumState { get; set; }
    public int CurrentDay { get; set; } = -1;

    /// <summary>The game day that the store was last asked for and has not delivered, or -1.</summary>
    public int OrderedDay { get; set; } = -1;

    public void SetPurchase(int day) => State |= 1 << day;

    public void Encode(ArchiveEncoder encoder)
    {
        encoder.Write("State", State);
        encoder.Write("Turn", Turn);
        encoder.Write("SumState", SumState);
        encoder.Write("_currentDay", CurrentDay);
        encoder.Write("OrderedDay", OrderedDay);
    }

    public void Decode(ArchiveDecoder decoder)
    {
        DecodeTurn(decoder);
        Turn = decoder.Read("Turn", Turn);
        CurrentDay = decoder.Read("_currentDay", CurrentDay);
        OrderedDay = decoder.Read("OrderedDay", OrderedDay);
    }

    public void DecodeTurn(ArchiveDecoder decoder)
    {
        State = decoder.Read("State", State);
        SumState = decoder.Read("SumState", SumState);
    }
}
