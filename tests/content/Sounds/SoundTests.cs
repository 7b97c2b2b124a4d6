/*
 * Compiles small text banks and checks the sound that comes out, not the notation. Record writes
 * the lines as a bank, compiles it and reads the one event back from the bundle; Cut, Loudest and
 * Pitch then measure stretches of its samples, given in seconds. Loudness is judged by
 * LoudnessMeter, which has a test of its own on a known tone.
 */
using System.Globalization;
using Tolvan.Content.Sounds;
using Tolvan.Engine;

namespace Tolvan.Content.Tests;

public sealed class SoundTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each case, so each has its own content folder with this one
    /// instrument, and Dispose clears up after it.
    /// </summary>
    private readonly ContentFixture _content = new ContentFixture().With("bank/instruments.txt",
        "instrument sine", "  tone 1 1 4", "  attack .01", "  release .01");

    public void Dispose() => _content.Dispose();

    [Fact]
    public void NotesSoundAtTheirTimeAndPitch()
    {
        // Steps of half a second put A4 at 0, the rest at 0.5 and the two notes together at 1. The
        // stretches measured below keep clear of the edges, where attack and release would blur
        // the result.
        var sound = Record("event ui/a room 0", "  sine step .5 : A4 . C5+C6");
        Assert.Equal(("event:/ui/a", "bus:/Sfx", false), (sound.Path, sound.Bus, sound.Loops));
        var sample = Assert.Single(sound.Samples);
        Assert.Equal(440, Pitch(sample, 0.1f, 0.4f), 2f);
        Assert.Equal(0, Loudest(sample, 0.55f, 0.95f), 0.001f);
        Assert.True(Loudest(sample, 1.1f, 1.4f) > 0.5f);
        Assert.InRange(sample.Seconds, 1.45f, 1.6f);
    }

    [Fact]
    public void LoopsCloseWithoutAGapAndNeverClipTogether()
    {
        var music = Record(
            "event music/m", "  tempo 240", "  chords C Am", "  loop 2", "  sine : 1+2+3 -", "  loop 3",
            "  sine at 1 : E5 G5");
        Assert.Equal(("bus:/Music", true), (music.Bus, music.Loops));
        // At tempo 240 four beats last one second and a loop of 1 has 24000 frames, so loops of 2
        // and 3 have 48000 and 72000.
        Assert.Equal([48000, 72000], music.Samples.Select(sample => sample.Frames));
        // Parts of unequal length shift against each other as they repeat, so their peaks may meet
        // at some time; the sum of the peaks must therefore fit, not just the mix of the first
        // round.
        Assert.True(music.Samples.Sum(sample => Loudest(sample, 0, sample.Seconds)) <= 1);
        foreach (var sample in music.Samples)
        {
            var pcm = sample.ReadPcm();
            // Samples of the two sides alternate, so neighbours on one side are two apart. The
            // step from the last left sample back to the first may be no steeper than the steepest
            // step within the sound, or the seam would click.
            var steepest = Enumerable.Range(2, pcm.Length - 2).Max(i => Math.Abs(pcm[i] - pcm[i - 2]));
            Assert.True(Math.Abs(pcm[0] - pcm[^2]) <= steepest);
        }
    }

    /// <summary>
    /// A number counts through the tones of the chord in force. With an octave, 1 is the root
    /// there: A3 is 220 and C3 is 131. With `above`, 1 is the first chord tone from that note up,
    /// the note itself included: from C4 both chords give C4, from D4 both give E4.
    /// </summary>
    [Theory]
    [InlineData("octave 3", 220, 131)]
    [InlineData("above C4", 262, 262)]
    [InlineData("above D4", 330, 330)]
    public void NumbersAreTonesOfTheChord(string from, float am, float c)
    {
        var sample = Assert.Single(
            Record("event ui/a room 0", "  tempo 240", "  chords Am C", $"  sine step 4 {from} : 1 1").Samples);
        Assert.Equal(am, Pitch(sample, 0.1f, 0.9f), 2f);
        Assert.Equal(c, Pitch(sample, 1.1f, 1.9f), 2f);
    }

    [Fact]
    public void TakesDiffer()
    {
        // Two takes of each of two tunes make four samples, the first tune's before the second's.
        // Pitch moves in steps of 2 Hz over half a second, so it is rounded to fives: 438 and 442
        // both count as 440. Takes of one tune share their notes but must still differ in their
        // samples.
        var sound = Record("event ui/a takes 2", "  sine : A4", "  take", "  sine : A5");
        Assert.Equal(
            [440, 440, 880, 880], sound.Samples.Select(sample => MathF.Round(Pitch(sample, 0.1f, 0.6f) / 5) * 5));
        Assert.NotEqual(sound.Takes[0][0].ReadPcm(), sound.Takes[1][0].ReadPcm());
    }

    [Fact]
    public void TunesHaveTheirOwnTempoAndPartsAndAreEquallyLoud()
    {
        var music = Record(
            "event music/m loud -25", "  tempo 240", "  loop 1", "  sine : A4", "  loop 2", "  sine : E5! . C5 .",
            "  take", "  tempo 120", "  loop 1", "  sine level .1 : A3");
        Assert.Equal([[24000, 48000], [48000]], music.Takes.Select(take => take.Select(part => part.Frames).ToArray()));
        // Each tune is measured alone, so the one played at level .1 has to be brought to the same
        // loudness as the other.
        foreach (var take in music.Takes)
            Assert.Equal(-25, LoudnessMeter.Measure(music with { Takes = [take] }), 0.05);
    }

    /// <summary>The standard's own measure: a full tone of 997 Hz on one side is at -3.01.</summary>
    [Theory]
    [InlineData(24000)]
    [InlineData(48000)]
    public void TheLoudnessMeterKnowsTheStandardTone(int rate)
    {
        // Twenty seconds of both sides in turn; only even places are filled, so the right side
        // stays silent.
        var tone = new float[2 * 20 * rate];
        for (var i = 0; i < tone.Length; i += 2)
            tone[i] = MathF.Sin(MathF.Tau * 997 * (i / 2) / rate);
        var meter = new LoudnessMeter(rate);
        meter.Listen(tone);
        // As much silence follows as there was tone. Were it counted, the average power would
        // halve and the result drop by about 3 to -6.02; the average must leave it out.
        meter.Listen(new float[tone.Length]);
        Assert.Equal(-3.01, meter.Average, 0.05);
        Assert.Equal(-3.01, meter.Moments.Max(), 0.05);
    }

    [Theory]
    [InlineData("event ui/a loud -27 takes 2", "  sine : A4?", "  sine : C6!")]
    [InlineData("event music/m loud -24", "  loop 2", "  sine : A2 -", "  loop 3", "  sine : E6 . C4")]
    public void SoundsAreAsLoudAsTheirBankWants(params string[] lines)
    {
        // The wanted loudness is the fourth word, so `loud` has to be the first option of the
        // event line.
        var wanted = float.Parse(lines[0].Split(' ')[3], CultureInfo.InvariantCulture);
        Assert.Equal(wanted, LoudnessMeter.Measure(Record(lines)), 0.05);
    }

    [Theory]
    [InlineData("  harp : A4", "no instrument is called harp; there are sine")]
    [InlineData("  sine : H4", "'H4' is no note")]
    [InlineData("  sine : 1", "'1' is no note")]
    [InlineData("  sine loud 1 : A4", "options are pairs")]
    [InlineData("  chords Cx", "Cx is no chord")]
    [InlineData("sound b", "`event BUNDLE/NAME`")]
    public void FaultsAreNamedWithTheirLine(string line, string fault)
    {
        _content.With("bank/ui.bank", "event ui/a", line);
        var (report, _) = _content.Compile(new BankCompiler(), "bank");
        Assert.StartsWith($"content/bank/ui.bank:2: {fault}", Assert.Single(report.Errors));
    }

    /// <summary>
    /// Errors are ruled out before the bundle is used, and the bank must hold exactly one event.
    /// </summary>
    private SoundEvent Record(params string[] lines)
    {
        _content.With("bank/ui.bank", lines);
        var (report, bundle) = _content.Compile(new BankCompiler(), "bank");
        Assert.Empty(report.Errors);
        return Assert.Single(SoundBank.Read(bundle!.Find<RawData>("ui.bank")!).Events);
    }

    private static float Loudest(SoundSample sample, float from, float to) => Cut(sample, from, to).Max(Math.Abs);

    /// <summary>
    /// Counts the upward passes through zero and divides by the time: 220 passes in half a second
    /// are 440 Hz. One pass more or less shifts the result by 1 / (to - from), so short stretches
    /// are coarser.
    /// </summary>
    private static float Pitch(SoundSample sample, float from, float to)
    {
        var cut = Cut(sample, from, to);
        return cut.Zip(cut.Skip(1)).Count(pair => pair.First < 0 && pair.Second >= 0) / (to - from);
    }

    /// <summary>
    /// Keeps the left side only. A stretch that runs past the end comes out shorter, and one wholly
    /// beyond it is empty, on which Loudest would throw.
    /// </summary>
    private static float[] Cut(SoundSample sample, float from, float to) => sample.ReadPcm()
        .Where((_, i) => i % 2 == 0)
        .Skip((int)(from * sample.Rate)).Take((int)((to - from) * sample.Rate))
        .Select(value => (float)value / short.MaxValue).ToArray();
}
