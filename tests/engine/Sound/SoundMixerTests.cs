/*
 * Takes the place of the speakers and checks the sound that the mixer gives out. The constructor
 * passes itself to Host.Start, receives the mixer through Connect and loads three tones. Two
 * things move separately: Host.Step lets the engine's time pass, while Listen draws a stretch of
 * sound from the mixer. The tests alternate the two and judge loudness, pitch or jumps.
 */
using Tolvan.Content.Sounds;

namespace Tolvan.Engine.Tests;

/// <summary>What reaches the speakers: a tone of 100 Hz, so that any jump in it is a click.</summary>
public sealed class SoundMixerTests : ISpeakers
{
    /// <summary>
    /// The greatest change between neighbouring output frames in a sine with a peak of 1, about
    /// .013.
    /// </summary>
    private const float SteepestOfTone = MathF.Tau * 100 / 48000;

    private readonly SoundBank _bank;
    private SoundMixer _mixer = null!;
    /// <summary>
    /// Kept from one ListenForClicks to the next, so a jump between two stretches is caught; it
    /// begins at silence, which covers the first start too.
    /// </summary>
    private float _last;

    public SoundMixerTests()
    {
        Host.Start(new HostSetup { Speakers = this });
        SoundEvent Event(string path, bool loops, float fade, SoundSample sample) =>
            new(path, SoundEvent.IdOf(path), "bus:/Music", loops, fade, 1, [[sample]]);
        // At 24000 frames a second the default period of 240 frames is 100 Hz. The loops hold 20
        // whole periods, so their ends meet without a jump. event:/round begins a quarter period
        // in, at the peak, where a bare start would click.
        _bank = new SoundBank(new Dictionary<string, float>(),
            [
                Event("event:/once", false, 0, SamplePacker.Pack(24000, Tone(2400), loops: false)),
                Event("event:/round", true, 0, Loop(Tone(4800, from: 60))),
                Event("event:/fading", true, .2f, Loop(Tone(4800))),
            ]);
        Host.Sound.Load(_bank);
    }

    int ISpeakers.Rate => 48000;

    void ISpeakers.Connect(SoundMixer mixer) => _mixer = mixer;

    [Fact]
    public void ASoundIsHeardOnceAtItsOwnPitchAndLength()
    {
        Play("event:/once");
        var heard = Listen(.15f);
        Assert.Equal(.1f, heard.Count(value => value != 0) / 48000f, 3);
        // Ten periods change sign twice each, the last change being the return to silence.
        Assert.Equal(20, heard.Zip(heard.Skip(1)).Count(pair => pair.First < 0 != pair.Second < 0));
        Assert.InRange(heard.Max(), .95f, 1);
    }

    [Fact]
    public void NothingClicksWhenALoopStartsGoesRoundIsMutedPausedOrStopped()
    {
        var music = Play("event:/round");
        Assert.True(Loudness(ListenForClicks(.5f)) > .6f);

        Host.Sound.MuteBus("bus:/Music", true);
        Host.Step(.001f);
        // This short stretch may still hold the way down to silence, so it is checked for clicks
        // only; the next one must be silent.
        ListenForClicks(.01f);
        Assert.Equal(0, Loudness(ListenForClicks(.1f)));
        Host.Sound.MuteBus("bus:/Music", false);
        Host.Step(.001f);
        ListenForClicks(.013f);

        Host.SetPaused(true);
        ListenForClicks(.01f);
        Assert.Equal(0, Loudness(ListenForClicks(.1f)));
        Host.SetPaused(false);
        Assert.True(Loudness(ListenForClicks(.1f)) > .6f);

        music.Stop(atOnce: true);
        ListenForClicks(.01f);
        Assert.Equal(0, Loudness(ListenForClicks(.1f)));
    }

    [Fact]
    public void PartsStayInStepForAnHourAndADamagedOneSilencesOnlyItself()
    {
        // Loops of 24000 and of 38400 frames both fit into this number exactly, so both are at
        // their beginning there.
        const long AnHour = 24000 * 3600;
        const float Period = 4800f / 21; // so that packets differ
        var tone = Tone(24000, period: Period);
        // The same tone upside down at half strength. In step, the sum is half the tone; if one
        // part drifted, it would not be.
        var against = Array.ConvertAll(Tone(38400, period: Period), static value => (short)(-value / 2));
        // Nine bytes in place of 4800 frames: the part must add nothing and leave the others
        // sounding.
        var damaged = new SoundSample(24000, 4800, 9, static () => new MemoryStream(new byte[9]));
        var music = new Ensemble([Loop(tone), damaged, Loop(against)], AnHour);
        var heard = Enumerable.Range(0, 5).SelectMany(_ => music.ReadBlock().ToArray());
        Assert.All(
            heard.Zip(tone.Concat(tone)), static pair => Assert.Equal(pair.Second / 2, pair.First, tolerance: 2000f));
    }

    [Fact]
    public void MusicBeginsWithTheRoundThatFollowsWhereItWasLeft()
    {
        const int Round = 24000;
        // Three rounds of one second, with the tone at 0, 1 and 2 quarters of its strength, so the
        // loudness tells which round is heard.
        var steps = Tone(3 * Round).Select(static (value, i) => (short)(value / 4 * (i / 2 / Round)));
        Compose(Loop(new short[2 * Round]), Loop([.. steps]));
        // Left at .5 seconds, in round 0, the music returns with round 1. After 1.2 more it is at
        // 2.2, in round 2, so the next visit wraps to round 0, and the one after that has round 1.
        int[] heard = [.. new[] { 0.5f, 1.2f, 0.1f, 0.1f }.Select(seconds =>
        {
            var music = Play("event:/round");
            Listen(0.02f);
            var loudness = Loudness(Listen(0.1f));
            Host.Step(seconds);
            music.Stop(atOnce: true);
            // Undoes the quarter and the mean of a sine: round 1 gives about .173 * 4 * 1.41 =
            // .98, which rounds to 1.
            return (int)MathF.Round(loudness * 4 * MathF.Sqrt(2));
        })];
        Assert.Equal([0, 1, 0, 1], heard);
    }

    [Fact]
    public void AFadeIsHeardAndManyVoicesAreTurnedDownTogether()
    {
        var music = Play("event:/fading");
        ListenForClicks(.05f);
        music.Stop();
        Host.Step(.1f);
        ListenForClicks(.01f);
        // Half of the .2 second fade is over: .98 * .5 / 1.41 is about .35.
        Assert.InRange(Loudness(ListenForClicks(.1f)), .335f, .36f);

        Host.Step(.1f);
        for (var i = 0; i < 5; i++)
            Play("event:/round");
        // Plain addition of five such tones would come near 4.9. Only the last tenth of a second
        // is judged, when the level has had time to settle.
        Assert.InRange(Listen(.5f)[^4800..].Max(), .9f, 1);
    }

    [Fact]
    public void MusicWaitsUntilTheLastHasFadedButNotForWhatWasNeverHeard()
    {
        Play("event:/fading").Stop();
        var unheard = Play("event:/fading");
        Host.Step(.1f);
        unheard.Stop();
        Play("event:/round");
        Listen(.01f);
        Assert.InRange(Loudness(Listen(.1f)), .335f, .36f);

        Host.Step(.1f);
        Listen(.01f);
        // event:/round, held back until now, is at full strength. The second music was stopped
        // with a fade as well, but it never sounded, so nothing waits for it.
        Assert.InRange(Loudness(Listen(.1f)), .68f, .7f);
    }

    [Fact]
    public void MusicCountsAsMemoryWhileItPlays()
    {
        var silent = Weight();
        var music = Play("event:/round");
        Assert.True(Weight() > silent);
        // This event has no fade, so it stops at once and its memory no longer counts.
        music.Stop();
        Assert.Equal(silent, Weight());

        static long Weight() => LiveObject.All.Single(item => item.Name == "event:/round").Bytes;
    }

    /// <summary>Left and right, 24000 pairs a second.</summary>
    private static short[] Tone(int frames, int from = 0, float period = 240) =>
        [.. Enumerable.Range(0, 2 * frames)
            .Select(i => (short)(32000 * MathF.Sin(MathF.Tau * ((i / 2 + from) % period) / period)))];

    private static SoundSample Loop(short[] pairs) => SamplePacker.Pack(24000, pairs, loops: true);

    private void Compose(params SoundSample[] parts) =>
        Host.Sound.Load(_bank with { Events = [_bank.Events[1] with { Takes = [parts] }] });

    private SoundInstance Play(string path)
    {
        var instance = Host.Sound.Create(path);
        instance.Start();
        return instance;
    }

    /// <summary>The left side; the right one is all but the same.</summary>
    private float[] Listen(float seconds)
    {
        // The mixer becomes ready in its own time, so wait up to five seconds before drawing sound
        // from it.
        Assert.True(SpinWait.SpinUntil(() => _mixer.IsReady, 5000));
        var output = new float[2 * (int)(seconds * 48000)];
        _mixer.Mix(output);
        float[] left = [.. output.Where((_, i) => i % 2 == 0)];
        Assert.All(
            output.Where((_, i) => i % 2 == 1).Zip(left), static pair => Assert.Equal(pair.First, pair.Second, 0.01f));
        return left;
    }

    private float[] ListenForClicks(float seconds)
    {
        var heard = Listen(seconds);
        foreach (var value in heard)
        {
            // The factor leaves room for ramps on top of the tone, while a jump from the peak to
            // zero would be over forty times the limit.
            Assert.InRange(Math.Abs(value - _last), 0, 1.6f * SteepestOfTone);
            _last = value;
        }

        return heard;
    }

    /// <summary>
    /// The root mean square: a full tone with its peak near .98 gives about .69, silence 0.
    /// </summary>
    private static float Loudness(float[] heard) => MathF.Sqrt(heard.Sum(value => value * value) / heard.Length);
}
