/*
 * Checks the looping sounds of the banks, which it takes for music, for tunes that come round too
 * soon and notes that clash with the effects. Check reads the bank sources itself, runs Faults on
 * each loop and turns the texts it yields into errors.
 */
using Tolvan.Content.Sounds;
using Tolvan.Content.Tables;

namespace Tolvan.Content.Lint.Rules;

/// <summary>
/// Whoever stays in one place hears no melody again before eight minutes have gone, and nothing rubs with the effects.
/// </summary>
internal sealed class MusicRules(TableSet tables, Report report, string contentFolder) : RuleSet(tables, report)
{
    private const int Seconds = 8 * 60;

    public override void Check()
    {
        // The fresh Report takes what the reading finds, so those faults don't appear among this
        // rule's errors.
        foreach (var (file, source) in BankCompiler.ReadSources(contentFolder, "bank", new Report()))
            foreach (var music in source.Sounds.Where(static sound => sound.Loops))
                foreach (var fault in Faults(music))
                    Report.Error(new Place(file.Shown, 0), $"{music.Path} {fault}");
    }

    private static IEnumerable<string> Faults(SoundPlan music)
    {
        // A tune is as long as its longest part: parts of 400 and 900 frames count as 900.
        var lengths = music.Versions.Select(static tune => tune.Max(static part => part.Frames)).ToArray();
        var seconds = lengths.Sum() / Studio.MusicRate;
        if (seconds < Seconds)
            yield return $"repeats after {seconds} seconds: its tunes must last {Seconds} together";
        foreach (var (i, tune) in music.Versions.Index())
        {
            if (tune.Exists(part => part.Sings && part.Frames < lengths[i]))
                yield return $"has a melody in a shorter loop than its tune's longest ({i + 1}), so it soon returns";
            if (tune.SelectMany(static part => part.Voices).Any(static voice => voice.Notes.Exists(RubsWithEffects)))
                yield return $"has an F# or a G# ({i + 1}), which rub with the effects";
        }
    }

    /// <summary>
    /// The remainder drops the octave: 54 and 66 both give 6, the F#.
    /// </summary>
    private static bool RubsWithEffects(Note note) => note.Pitch % 12 is 6 or 8;
}
