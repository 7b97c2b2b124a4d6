namespace Tolvan.Server;

/// <summary>Something that is held again and again, each time under the next id.</summary>
/// <param name="Ids">How many the game's table knows.</param>
internal record Schedule(DateTime First, int EveryDays, int LastsDays, int Ids)
{
    /// <summary>The last that has begun.</summary>
    public Term Latest(DateTime now) => Held((int)Math.Floor((now - First).TotalDays / EveryDays));

    public Term Held(int round)
    {
        var start = First.AddDays((double)round * EveryDays);
        return new Term(round, (round % Ids + Ids) % Ids + 1, start, start.AddDays(LastsDays));
    }

    /// <summary>The last with this id that has begun.</summary>
    public Term? Find(int id, DateTime now) => id >= 1 && id <= Ids && Latest(now) is var latest
        ? Held(latest.Round - (latest.Id - id + Ids) % Ids)
        : null;
}
