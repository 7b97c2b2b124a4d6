/*
 * Makes the mail that a letter amounts to on a given day. PostedLast asks LastDay for the latest
 * posting up to today and hands it to PostedAt, which can also be called directly with an id and
 * time of the caller's choice. Nothing is stored, so the same day gives the same mail again.
 */
using System.Text.Json.Serialization;

namespace Tolvan.Server;

/// <summary>As content/server/mail.json describes it.</summary>
internal sealed record Letter(
    string Title, string[] Text, int Days, Dictionary<string, int>? Gifts = null, DateOnly On = default,
    int EveryDays = 0)
{
    private const int Day = 86400;

    /// <summary>Each posting is a mail of its own.</summary>
    public Mail PostedLast(DateOnly today)
    {
        // The id joins the letter's first day and this posting's day, so it stays the same until
        // the next posting.
        var day = LastDay(today);
        return PostedAt(
            $"{On.DayNumber}-{day.DayNumber}", new DateTimeOffset(day, default, TimeSpan.Zero).ToUnixTimeSeconds());
    }

    public Mail PostedAt(string id, long time) => new(
        id, Title, string.Join("\n\n", Text), [.. (Gifts ?? []).Select(static gift => new Gift(gift.Key, gift.Value))],
        time, time + Days * Day);

    private DateOnly LastDay(DateOnly today)
    {
        // The second remainder keeps the step back from being negative before the first day: with
        // 7 days between and today 3 days early, -3 becomes 4, which leads to one period before
        // `On`.
        if (EveryDays > 0)
            return today.AddDays(-(((today.DayNumber - On.DayNumber) % EveryDays + EveryDays) % EveryDays));
        // Without a period the letter comes yearly; if this year's day is still ahead, last year's
        // counts.
        var thisYear = On.AddYears(today.Year - On.Year);
        return thisYear <= today ? thisYear : thisYear.AddYears(-1);
    }

    public sealed record Mail(
        string Id,
        string Title,
        string Content,
        [property: JsonPropertyName("obj_list")] Gift[] Gifts,
        [property: JsonPropertyName("start_time")] long StartTime,
        [property: JsonPropertyName("end_time")] long EndTime);

    public sealed record Gift(
        [property: JsonPropertyName("obj_id")] string Id, [property: JsonPropertyName("obj_count")] int Count);
}
