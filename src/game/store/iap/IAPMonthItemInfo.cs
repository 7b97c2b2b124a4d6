using System.Globalization;
using OrvoFramework.Core.Archive;
using OrvoGame.Config;
using OrvoGame.Config.IAP;

namespace OrvoGame.Player.IAP;

/// <summary>A month card, which pays once a day.</summary>
public sealed class IAPMonthItemInfo : IAPItemInfo
{
    private const string DateForm = "MM/dd/yyyy HH:mm:ss";

    /// <summary>The purchase itself is the first.</summary>
    public int ClaimCount { get; set; }

    /// <summary>Local time; none while the card isn't running.</summary>
    public DateTime? LastClaimDate { get; set; }

    public bool IsBuy() => LastClaimDate.HasValue;

    /// <summary>Today's gems are taken.</summary>
    public bool IsClaim() => LastClaimDate?.Date >= Host.Clock.Now.Date;

    public bool CanClaim() => IsBuy() && !IsClaim();

    /// <summary>After a clock that was days ahead, only the day on which it is set right brings no gems.</summary>
    public void CheckDay()
    {
        if (LastClaimDate?.Date > Host.Clock.Now.Date.AddDays(1))
            LastClaimDate = Host.Clock.Now;
    }

    public int GetLeftClaimCount() => ConfigManager.CoreData.monthCardDay - ClaimCount;

    public void OnClaim()
    {
        ClaimCount++;
        LastClaimDate = Host.Clock.Now;
        if (GetLeftClaimCount() == 0)
            (ClaimCount, LastClaimDate) = (0, null);
    }

    public override void OnBuy()
    {
        base.OnBuy();
        ClaimCount = 0;
        OnClaim();
    }

    public override void OnReset(ChargeRewardCfgLine row)
    {
        base.OnReset(row);
        (ClaimCount, LastClaimDate) = (0, null);
    }

    public override void Encode(ArchiveEncoder encoder)
    {
        base.Encode(encoder);
        encoder.Write("ClaimCount", ClaimCount);
        encoder.Write("LastClaimDate", LastClaimDate?.ToString(DateForm, CultureInfo.InvariantCulture) ?? "");
    }

    public override void Decode(ArchiveDecoder decoder)
    {
        base.Decode(decoder);
        ClaimCount = decoder.Read("ClaimCount", ClaimCount);
        if (decoder.Read("LastClaimDate", "") is { Length: > 0 } date)
            LastClaimDate = DateTime.ParseExact(date, DateForm, CultureInfo.InvariantCulture);
    }
}
