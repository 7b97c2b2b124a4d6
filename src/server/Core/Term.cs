namespace Tolvan.Server;

/// <summary>One event or one season of a <see cref="Schedule"/>.</summary>
/// <param name="Round">Counts on for ever, while the ids come round.</param>
internal sealed record Term(int Round, int Id, DateTime Start, DateTime End)
{
    public long UnixStart => Unix(Start);
    public long UnixEnd => Unix(End);

    private static long Unix(DateTime time) => (long)(time - DateTime.UnixEpoch).TotalSeconds;
}
