using Tolvan.Content.Building;

namespace Tolvan.Content.Sounds;

/// <summary>
/// A bank as written: `bus NAME LEVEL` and `event BUNDLE/NAME`. Below an event stand its voices, and before them
/// `tempo` (beats a minute, else a beat is a second), `chords` (one a bar, round and round) and `loop BARS`. Each
/// loop is a part of its own that goes round at its own length; `take` begins another tune, or another version of a
/// short sound.
/// </summary>
internal sealed class BankSource(IReadOnlyDictionary<string, Instrument> instruments, Report report)
{
    private readonly List<Chord> _chords = [];
    private float _tempo = 60;

    public Dictionary<string, float> Buses { get; } = [];

    public List<SoundPlan> Sounds { get; } = [];

    public void Read(SourceFile file)
    {
        foreach (var line in TextLine.Read(file))
            if (Read(line) is { } fault)
                report.Error(line.Place, fault);
    }

    private string? Read(TextLine line)
    {
        if (!char.IsWhiteSpace(line.Text[0]))
            return Begin(line.Words);
        if (Sounds.Count == 0)
            return "an event wanted first";
        var sound = Sounds[^1];
        switch (line.Words)
        {
            case ["tempo", var number] when Options.ReadNumber(number) is > 0 and var tempo:
                _tempo = tempo;
                return null;
            case ["chords", .. var names]:
                _chords.Clear();
                foreach (var name in names)
                    if (Chord.Read(name) is { } chord)
                        _chords.Add(chord);
                    else
                        return $"{name} is no chord like C, Am7 or Gsus4";
                return null;
            case ["loop", var number] when int.TryParse(number, out var bars) && bars > 0:
                AddPart(bars);
                return null;
            case ["take"]:
                if (sound.Versions[^1].Count > 0)
                    sound.Versions.Add([]);
                return null;
            default:
                if (sound.Versions[^1].Count == 0)
                {
                    if (sound.Loops)
                        return "`loop BARS` wanted first";
                    AddPart(bars: 0);
                }

                return sound.Versions[^1][^1].Read(line, instruments);
        }
    }

    private void AddPart(int bars) => Sounds[^1].Versions[^1].Add(new Part(_tempo, bars, [.. _chords]));

    private string? Begin(string[] words)
    {
        _tempo = 60;
        _chords.Clear();
        if (words is ["bus", var name, var level] && Options.ReadNumber(level) is { } number)
            return Buses.TryAdd($"bus:/{name}", number) ? null : $"{name} is here already";
        if (words[0] != "event" || SoundPlan.Read(words) is not { } sound)
            return "`event BUNDLE/NAME`, with loud, fade, takes or room and their numbers behind, "
                + "or `bus NAME LEVEL` wanted";
        Sounds.Add(sound);
        return null;
    }
}
