using Tolvan.Engine;

namespace Tolvan.Bench.Runs;

/// <summary>After how long one hears something of a tune again, by the clock.</summary>
internal sealed class Melodies
{
    private readonly Dictionary<string, Memory> _memories = [];

    /// <summary>Minutes that each music was heard, by its path; null when nothing came again.</summary>
    public IEnumerable<(string Music, double Minutes, double? Soonest)> Found => _memories.Select(
        static memory => (memory.Key, memory.Value.Seconds / 60, memory.Value.Soonest / 60));

    public void Note(SoundInstance music, float seconds)
    {
        if (!_memories.TryGetValue(music.Event.Path, out var memory))
            _memories[music.Event.Path] = memory = new Memory();
        memory.Seconds += seconds;
        var at = music.Position % music.Samples.Max(static part => part.Seconds);
        if (at % music.Samples[0].Seconds < 1)
            return; // it may belong to the round before, or be the breath behind it
        var (moment, now) = ((music.Samples, (int)at), Host.Clock.UnscaledTime);
        if (moment != memory.Now && memory.HeardAt.TryGetValue(moment, out var last))
            memory.Soonest = Math.Min(memory.Soonest ?? double.MaxValue, now - last);
        (memory.Now, memory.HeardAt[moment]) = (moment, now);
    }

    private sealed class Memory
    {
        public Dictionary<(IReadOnlyList<SoundSample> Tune, int Second), double> HeardAt { get; } = [];

        public (IReadOnlyList<SoundSample> Tune, int Second) Now { get; set; }

        public double Seconds { get; set; }

        public double? Soonest { get; set; }
    }
}
