using Tolvan.Content.Building;
using Tolvan.Engine;

namespace Tolvan.Content.Sounds;

/// <summary>Notes that sound together. Written as voices, one a line: instrument, options, a colon, and steps like
/// <code>harp octave 3 step 1/2 : 1 3 5 . C5 C5+E5 - G5! | A4?</code>
/// Numbers are tones of the bar's chord, a point is silence, - holds the note before, ! is loud and ? soft.</summary>
internal sealed class Part(float tempo, int bars, IReadOnlyList<Chord> chords)
{
    private const int BeatsPerBar = 4;

    /// <summary>Of a loop: whole packets, so that parts of different lengths stay in step.</summary>
    private readonly int _barFrames = SoundSample.PacketFrames
        * (int)MathF.Round(BeatsPerBar * 60 / tempo * Studio.MusicRate / SoundSample.PacketFrames);

    public List<(Instrument Instrument, List<Note> Notes)> Voices { get; } = [];

    public bool Loops => bars > 0;

    /// <summary>A loop with a melody: a voice that counts its `times` and doesn't go on to the end.</summary>
    public bool Sings { get; private set; }

    /// <summary>Of a loop.</summary>
    public int Frames => bars * _barFrames;

    private float Beat => Loops ? (float)_barFrames / BeatsPerBar / Studio.MusicRate : 60 / tempo;

    /// <summary>Null, or what is wrong with the voice.</summary>
    public string? Read(TextLine line, IReadOnlyDictionary<string, Instrument> instruments)
    {
        var colon = line.Text.IndexOf(':');
        if (colon < 0
            || line.Text[..colon].Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries)
                is not [var name, .. var words])
            return "an instrument, its options, a colon and notes wanted";
        if (!instruments.TryGetValue(name, out var instrument))
            return $"no instrument is called {name}; there are {string.Join(", ", instruments.Keys)}";
        if (Options.Read(words) is not { } options)
            return "options are pairs: step, at, times, octave, above, level, pan";
        var tokens = line.Text[(colon + 1)..]
            .Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries)
            .Where(token => token != "|")
            .ToArray();
        if (tokens.Length == 0)
            return "notes wanted behind the colon";
        var notes = new List<Note>();
        Voices.Add((instrument, notes));
        Sings |= Loops && options.Times > 0;
        var steps = options.Times == 0 && bars > 0
            ? (int)MathF.Round((bars * BeatsPerBar - options.At) / options.Step)
            : tokens.Length * Math.Max(1, options.Times);
        for (var i = 0; i < steps; i++)
            if (!Play(tokens[i % tokens.Length], options.At + i * options.Step, options, notes))
                return $"'{tokens[i % tokens.Length]}' is no note like C5, F#4 or 1";
        return null;
    }

    private bool Play(string token, float beat, Options options, List<Note> notes)
    {
        if (token == ".")
            return true;
        if (token == "-")
        {
            for (var i = notes.Count - 1; i >= 0 && notes[i].Start == notes[^1].Start; i--)
                notes[i] = notes[i] with { Seconds = (beat + options.Step) * Beat - notes[i].Start };
            return notes.Count > 0;
        }
        var level = options.Level * (token[^1] switch { '!' => 1.4f, '?' => 0.6f, _ => 1 });
        foreach (var name in token.TrimEnd('!', '?').Split('+'))
        {
            if (Pitch(name, beat, options) is not { } pitch)
                return false;
            notes.Add(new Note(pitch, beat * Beat, options.Step * Beat, level, options.Pan));
        }
        return true;
    }

    private float? Pitch(string name, float beat, Options options)
    {
        if (!int.TryParse(name, out var tone))
            return Note.ReadPitch(name);
        if (tone < 1 || chords.Count == 0)
            return null;
        var chord = chords[(int)(beat / BeatsPerBar) % chords.Count];
        return options.Above > 0 ? chord.ToneAbove(tone, options.Above) : chord.Tone(tone, options.Octave);
    }
}
