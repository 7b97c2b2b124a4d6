/*
 * Holds the saved state of one questionnaire offer: QuestRules writes the address, times and
 * answer flag together, and QuestSystem counts the times down.
 */
using OrvoFramework.Core.Archive;

namespace OrvoGame.Home;

/// <summary>The questionnaire that is on offer.</summary>
public sealed class QuestInfo : IArchiveInfo
{
    public int QuestEntryShowCount { get; set; }
    public int QuestSubmitCount { get; set; }

    /// <summary>Seconds until it shows.</summary>
    public int QuestDelay { get; set; }

    /// <summary>Seconds that it then stays; -1 for ever.</summary>
    public int QuestDuration { get; set; }
    public bool IsAnswered { get; set; }
    /// <summary>
    /// The game day that the version rule last handled. While it equals the current day, QuestRules
    /// skips that rule, so a day's link is considered once.
    /// </summary>
    public int Days { get; set; } = -1;
    public string? Url { get; set; }
    public string? ASQUrl { get; set; }

    public void Encode(ArchiveEncoder encoder)
    {
        encoder.Write("QuestEntryShowCount", QuestEntryShowCount);
        encoder.Write("QuestSubmitCount", QuestSubmitCount);
        encoder.WriteMinor("QuestDelay", QuestDelay);
        encoder.WriteMinor("QuestDuration", QuestDuration);
        encoder.Write("IsAnswered", IsAnswered);
        encoder.Write("Days", Days);
        encoder.Write("Url", Url);
        encoder.Write("ASQUrl", ASQUrl);
    }

    /// <summary>
    /// Each read passes the present value as its fallback, so a key that the save lacks leaves the
    /// property as it was, for example Days at -1.
    /// </summary>
    public void Decode(ArchiveDecoder decoder)
    {
        QuestEntryShowCount = decoder.Read("QuestEntryShowCount", QuestEntryShowCount);
        QuestSubmitCount = decoder.Read("QuestSubmitCount", QuestSubmitCount);
        QuestDelay = decoder.Read("QuestDelay", QuestDelay);
        QuestDuration = decoder.Read("QuestDuration", QuestDuration);
        IsAnswered = decoder.Read("IsAnswered", IsAnswered);
        Days = decoder.Read("Days", Days);
        Url = decoder.Read("Url", Url);
        ASQUrl = decoder.Read("ASQUrl", ASQUrl);
    }
}
