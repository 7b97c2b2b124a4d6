using System.Globalization;
using OrvoFramework.Core.Archive;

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
