namespace Tolvan.Server;

/// <param name="Round">Counts on for ever, while the ids come round.</param>
internal sealed record HeldEvent(int Round, int Id, DateTime Start, DateTime End);
