using Tolvan.Engine;

namespace Tolvan.Content.Sounds;

/// <summary>Records sounds.</summary>
internal static class Studio
{
    /// <summary>Leaves room above the loudest moment.</summary>
    private const float Ceiling = 0.9f;

    private const int Rate = 32000;

    /// <summary>Music is long, and soft instruments have nothing higher to say.</summary>
    private const int MusicRate = 24000;

    public static SoundEvent Record(SoundPlan plan)
    {
        var recordings = plan.Loops
            ? plan.Parts.AsParallel().AsOrdered().Select(part => Perform(part, plan.Room, take: 0)).ToArray()
            : plan.Parts
                .SelectMany(part => Enumerable.Range(0, plan.Takes).Select(take => Perform(part, plan.Room, take)))
                .ToArray();
        // The parts of a loop may meet at their loudest.
        var peak = plan.Loops
            ? recordings.Sum(recording => recording.Peak)
            : recordings.Max(recording => recording.Peak);
        foreach (var recording in recordings)
            recording.Scale(Ceiling / Math.Max(peak, 1e-6f));
        var path = $"event:/{plan.Path}";
        var sound = new SoundEvent(
            path, SoundEvent.IdOf(path), plan.Path.StartsWith("music/") ? "bus:/Music" : "bus:/Sfx", plan.Loops,
            plan.Fade, Level: 1,
            [.. recordings.Select(recording => SoundSample.FromPcm(recording.Rate, 2, recording.ToPcm()))]);
        var level = Math.Pow(10, (plan.Loudness - LoudnessMeter.Measure(sound)) / 20);
        return sound with { Level = (float)Math.Min(1, level) };
    }

    private static Recording Perform(Part part, float room, int take)
    {
        var notes = part.Voices.SelectMany(voice => voice.Notes);
        var rings = part.Voices.Max(
            voice => voice.Instrument.Tones.Concat(voice.Instrument.Noises).Max(tone => tone.Seconds));
        var seconds = notes.Max(note => note.Start + note.Seconds) + rings * 1.2f + Room.Tail;
        var rate = part.Length > 0 ? MusicRate : Rate;
        var recording = new Recording(rate, (int)(seconds * rate));
        var voices = part.Voices.AsParallel().AsOrdered()
            .Select((voice, i) => Play(voice.Instrument, voice.Notes, recording, part.Length > 0, take, i));
        foreach (var voice in voices)
            recording.Add(voice);
        Room.Add(recording, room);
        return part.Length > 0 ? recording.Fold((int)(part.Length * rate)) : recording.Trim();
    }

    /// <summary>One voice alone. Later takes and music stray a little, as people do.</summary>
    private static Recording Play(
        Instrument instrument, List<Note> notes, Recording whole, bool isMusic, int take, int seed)
    {
        var recording = new Recording(whole.Rate, whole.Frames);
        var player = new Player(instrument, recording, new Random(take * 100 + seed));
        foreach (var note in notes)
            player.Play(note with { Pitch = note.Pitch + take * 0.04f }, isMusic ? 0.4f : take == 0 ? 0 : 0.5f);
        return recording;
    }
}
