/*
 * Measures how a regular player's game sounds over whole days: loudness, clipping, the most
 * frequent sounds and how soon music comes again. Each step of the player lets the ears listen for
 * that frame's seconds; the report and the verdict are drawn from what they gathered.
 */
using Tolvan.Play;

namespace Tolvan.Bench.Runs;

/// <summary>
/// <c>sounds [--minutes 30] [--from FOLDER]</c>: how loud a regular player's game is, new or kept, mixed as for the
/// speakers. It plays whole days.
/// </summary>
internal static class SoundRun
{
    private const int HalfAnHour = 30;
    private const double Softest = -23;
    private const double Loudest = -21;
    private const double TooLoud = -10;
    private const int Shown = 12;

    /// <summary>In minutes.</summary>
    private const int SoonestAgain = 8;

    public static bool Run(Options options)
    {
        var ears = new Ears();
        // Not started yet, so that the listener below is attached before the first step.
        using var player = new TestPlayer(
            isBeginner: true, isOnline: true, seed: options.Seed, from: options.Text("from"),
            starts: false, adjust: setup => setup with { Speakers = ears });
        player.Stepped += () => ears.Listen(player.FrameSeconds);
        player.Start();
        var regular = new Regular(player, options.Seed);
        // Checked only between days, so the last day may run past the minutes asked for.
        while (ears.Seconds < 60 * options.Number("minutes", HalfAnHour))
            regular.LiveDay();

        var (average, moments) = (ears.Meter.Average, ears.Meter.Moments.ToList());
        var loud = moments.Count(static loudness => loudness > TooLoud);
        var melodies = ears.Melodies.Found.ToList();
        Console.WriteLine($"""
            {ears.Seconds / 60:0} minutes of play
            {average:0.0} LUFS on average, to be {Softest} to {Loudest}
            {moments.Max():0.0} LUFS in the loudest moment; {0.1 * loud:0.0} s above {TooLoud}
            {ears.Clipped} clipped values
            Most frequent, a minute:
            """);
        // Starts per minute: 90 in 1800 seconds give 60 * 90 / 1800 = 3.0.
        foreach (var (path, count) in ears.Starts.OrderByDescending(static start => start.Value).Take(Shown))
            Console.WriteLine($"{60 * count / ears.Seconds,6:0.0}  {path["event:/".Length..]}");
        Console.WriteLine($"Something of a tune heard again, to be after {SoonestAgain} minutes:");
        foreach (var (music, minutes, soonest) in melodies)
            Console.WriteLine($"{soonest,6:0.0}  {music["event:/".Length..]}, heard for {minutes:0} minutes");
        // Both bounds of the average are allowed. "is not <" also passes a melody without a value
        // for Soonest; 8 minutes pass and 7.9 fail.
        var holds = average is >= Softest and <= Loudest && loud == 0 && ears.Clipped == 0
            && melodies.TrueForAll(static melody => melody.Soonest is not < SoonestAgain);
        Console.WriteLine(holds ? "All held" : "FAILED");
        return holds;
    }
}
