using Tolvan.Engine;

namespace Tolvan.Bench.Runs;

/// <summary>After how long one hears something of a tune again in the place to which its music belongs.</summary>
internal sealed class Melodies
{
    private readonly Dictionary<string, Place> _places = [];

    /// <summary>Minutes spent there, by the path of the music; null when nothing came again.</summary>
    public IEnumerable<(string Music, double Minutes, double? Soonest)> Found => _places.Select(
        static place => (place.Key, place.Value.Seconds / 60, place.Value.Soonest / 60));

    public void Note(SoundInstance music, float seconds)
    {
        if (!_places.TryGetValue(music.Event.Path, out var place))
            _places[music.Event.Path] = place = new Place();
        place.Seconds += seconds;
        var at = music.Position % music.Samples.Max(static part => part.Seconds);
        if (at < 1)
            return; // or it is the breath behind the tune
        var moment = (music.Samples, (int)at);
        if (moment != place.Now && place.Heard.TryGetValue(moment, out var last))
            place.Soonest = Math.Min(place.Soonest ?? double.MaxValue, place.Seconds - last);
        (place.Now, place.Heard[moment]) = (moment, place.Seconds);
    }

    private sealed class Place
    {
        public Dictionary<(IReadOnlyList<SoundSample> Tune, int Second), double> Heard { get; } = [];

        public (IReadOnlyList<SoundSample> Tune, int Second) Now { get; set; }

        public double Seconds { get; set; }

        public double? Soonest { get; set; }
    }
}
