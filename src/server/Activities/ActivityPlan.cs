namespace Tolvan.Server;

/// <summary>When events are held, and who else takes part.</summary>
/// <param name="Rivals">About the score of each at an event's end.</param>
internal sealed record ActivityPlan(
    DateTime First, int EveryDays, int LastsDays, int Ids, double Spread, Dictionary<string, int> Rivals)
    : Schedule(First, EveryDays, LastsDays, Ids)
{
    /// <summary>Some start early and some catch up; at one moment of one event it is always the same.</summary>
    public IEnumerable<(string Name, long Score)> RivalScores(Term held, DateTime now)
    {
        var part = Math.Clamp((now - held.Start) / (held.End - held.Start), 0, 1);
        var luck = new Random(held.Round);
        foreach (var (name, usual) in Rivals)
        {
            var final = usual * (1 + Spread * (2 * luck.NextDouble() - 1));
            yield return (name, (long)(final * Math.Pow(part, 0.5 + 0.7 * luck.NextDouble())));
        }
    }
}
