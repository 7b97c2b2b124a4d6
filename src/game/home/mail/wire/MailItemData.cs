/*
 * One letter in the server's JSON, and its conversion to a MailItemInfo. Fields may be missing, so
 * ToMail first fills the gaps with blanks and zeros and then judges the finished letter as a
 * whole. MailSystem skips a null result and goes on with the next letter.
 */
using System.Text.Json.Serialization;
using OrvoGame.Helper;
using OrvoGame.Home.Mail;
using OrvoGame.World.LootOrb;

namespace OrvoGame.Http.Mail;

public sealed class MailItemData
{
    /// <summary>The save would cut a long one, and the letter would come again.</summary>
    private const int LongestID = 1000;

    [JsonPropertyName("id")]
    public string? ID { get; init; }

    [JsonPropertyName("title")]
    public string? Title { get; init; }

    [JsonPropertyName("content")]
    public string? Content { get; init; }

    [JsonPropertyName("min_version")]
    public string? MinVersion { get; init; }

    [JsonPropertyName("obj_list")]
    public List<RewardData?>? RewardList { get; init; }

    [JsonPropertyName("start_time")]
    public long StartTime { get; init; }

    [JsonPropertyName("end_time")]
    public long EndTime { get; init; }

    /// <summary>Null without a usable id, and when one of its rewards could never be handed out.</summary>
    public MailItemInfo? ToMail()
    {
        var rewards = RewardList ?? [];
        // A null reward becomes id 0 and count 0, which keeps both arrays the same length and
        // makes the check below reject the letter.
        var mail = new MailItemInfo
        {
            ID = ID ?? "",
            Title = Title ?? "",
            Content = Content ?? "",
            MinVersion = MinVersion ?? "",
            RewardList = [.. rewards.Select(static reward => reward?.ParseID() ?? 0)],
            RewardCountList = [.. rewards.Select(static reward => reward?.RewardCount ?? 0)],
            StartTime = StartTime,
            EndTime = Math.Min(EndTime, DateTimeOffset.MaxValue.ToUnixTimeSeconds()),
        };
        // An unknown id passes if the letter is for a newer version, since IsLockedForVersion then
        // holds the gift back. A letter without rewards passes too, as All is true for an empty
        // sequence.
        var isSound = mail.GetRewards().All(reward => reward is { ID: > 0, Count: > 0 }
            && (mail.IsForNewerVersion() || WorldHelper.IsKnownElementOrNpc(reward.ID)));
        // Summed as long, because two counts of 2000000000 would make an int Sum throw.
        var pieces = mail.RewardCountList.Sum(static count => (long)count);
        return isSound && pieces <= LootOrbInfo.MostPieces && mail.ID.Length is > 0 and <= LongestID
            ? mail
            : null;
    }
}
