/*
 * Turns a SoundPlan into a SoundEvent. Record lets Perform mix each part of each take, Balance
 * makes the takes equally loud, SamplePacker packs them, and the loudness measured on the packed
 * event sets its Level. Parts and voices run in parallel, but each voice has its own Recording and
 * its own seeded Random, so threads don't change the result.
 */
using Tolvan.Engine;

namespace Tolvan.Content.Sounds;

/// <summary>Records sounds.</summary>
internal static class Studio
{
    /// <summary>Leaves room above the loudest moment.</summary>
    private const float Ceiling = 0.9f;

    private const int Rate = 32000;

    /// <summary>Music is long, and soft instruments have nothing higher to say.</summary>
    public const int MusicRate = 24000;

    public static SoundEvent Record(SoundPlan plan)
    {
        // One entry for each take of each version, holding one recording for each part: two
        // versions with three takes give six entries, the first version's three in front.
        var takes = plan.Versions
            .SelectMany(version => Enumerable.Range(0, plan.Takes).Select(
                take => ForEach(version, part => Perform(part, plan.Room, take))))
            .ToArray();
        Balance(takes, plan.Loops);
        var path = $"event:/{plan.Path}";
        var sound = new SoundEvent(
            path, SoundEvent.IdOf(path), plan.Path.StartsWith("music/") ? "bus:/Music" : "bus:/Sfx", plan.Loops,
            plan.Fade, Level: 1,
            [.. takes.Select(take => ForEach(take, part => SamplePacker.Pack(part.Rate, part.ToPcm(), plan.Loops)))]);
        // Decibels to a factor: -22 wanted and -16 measured give 10^(-0.3), about 0.5. A sound
        // that is too soft stays at 1, since Balance has used up the room above it.
        var level = Math.Pow(10, (plan.Loudness - LoudnessMeter.Measure(sound)) / 20);
        return sound with { Level = (float)Math.Min(1, level) };
    }

    private static TTo[] ForEach<TFrom, TTo>(IEnumerable<TFrom> parts, Func<TFrom, TTo> make) =>
        parts.AsParallel().AsOrdered().Select(make).ToArray();

    /// <summary>Makes all takes equally loud, as loud as the highest peak allows.</summary>
    private static void Balance(Recording[][] takes, bool loops)
    {
        // A take's strength times Ceiling / peak is the most it can reach, and the weakest of
        // these becomes the goal for all. Strength 0.1 with peak 0.5 reaches 0.18, strength 0.2
        // with peak 0.9 reaches 0.2; so the first is scaled by 1.8 and the second by 0.9.
        var strengths = takes.Select(take => Math.Pow(10, LoudnessMeter.Measure(take, loops) / 20)).ToArray();
        // The parts of a loop may meet at their loudest.
        var strength = takes
            .Zip(strengths, static (take, own) => own * Ceiling / Math.Max(take.Sum(part => part.Peak), 1e-6f))
            .Min();
        foreach (var (take, own) in takes.Zip(strengths))
            foreach (var part in take)
                part.Scale((float)(strength / own));
    }

    private static Recording Perform(Part part, float room, int take)
    {
        var notes = part.Voices.SelectMany(voice => voice.Notes);
        var rings = part.Voices.Max(
            voice => voice.Instrument.Tones.Concat(voice.Instrument.Noises).Max(tone => tone.Seconds));
        // Room for the last note, its ringing and the echo. A part without voices or notes makes
        // Max throw.
        var seconds = notes.Max(note => note.Start + note.Seconds) + rings * 1.2f + Room.Tail;
        var rate = part.Loops ? MusicRate : Rate;
        var recording = new Recording(rate, (int)(seconds * rate));
        var voices = part.Voices.AsParallel().AsOrdered()
            .Select((voice, i) => Play(voice.Instrument, voice.Notes, recording, part.Loops, take, i));
        // The voices play while this loop adds; that works because Play reads only the rate and
        // length of the whole.
        foreach (var voice in voices)
            recording.Add(voice);
        // Comes before Fold, so that echo beyond the end of a loop also returns at its beginning.
        Room.Add(recording, room);
        return part.Loops ? recording.Fold(part.Frames) : recording.Trim();
    }

    /// <summary>One voice alone. Later takes and music stray a little, as people do.</summary>
    private static Recording Play(
        Instrument instrument, List<Note> notes, Recording whole, bool isMusic, int take, int seed)
    {
        var recording = new Recording(whole.Rate, whole.Frames);
        // Take 1 of voice 2 gets 102; seeds stay distinct up to 100 voices.
        var player = new Player(instrument, recording, new Random(take * 100 + seed));
        foreach (var note in notes)
            player.Play(note with { Pitch = note.Pitch + take * 0.04f }, isMusic ? 0.4f : take == 0 ? 0 : 0.5f);
        return recording;
    }
}
