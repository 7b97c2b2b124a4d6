/*
 * Checks the sound engine by its clock alone, without listening: the samples have a length but an
 * empty stream. The constructor loads a bank with a short click and a looping music; the tests
 * start them through Play, move time on with Step and read State, Gain or Samples. Compose
 * replaces the takes of the music with tunes of chosen lengths, and must run before the Play that
 * is to use them.
 */
namespace Tolvan.Engine.Tests;

public sealed class SoundEngineTests : EngineTest
{
    public SoundEngineTests()
    {
        // 100 frames at 100 a second, so one second of sound.
        var second = new SoundSample(100, 100, 0, static () => Stream.Null);
        Host.Sound.Load(new SoundBank(
            new Dictionary<string, float> { ["bus:/Music"] = .8f },
            [
                Event("event:/ui/click", "bus:/Sfx", false, 0, [second], [second]),
                Event("event:/music/camp", "bus:/Music", true, .5f, [second, second]),
            ]));

        SoundEvent Event(string path, string bus, bool loops, float fade, params SoundSample[][] takes) =>
            new(path, SoundEvent.IdOf(path), bus, loops, fade, .5f, takes);
    }

    [Fact]
    public void ASoundLastsAsLongAsItsSampleAndALoopUntilItHasFaded()
    {
        var click = Play("event:/ui/click");
        var music = Play("event:/music/camp");
        Assert.Equal((1, 2), (click.Samples.Count, music.Samples.Count));
        Step(time: .9f);
        Assert.Equal(SoundState.Playing, click.State);
        // Now 1.1 seconds have gone by, past the end of the click, while the music goes round.
        Step(time: .2f);
        Assert.Equal(SoundState.Stopped, click.State);
        Assert.Equal([music], Host.Sound.Sounding);

        Step(time: 60);
        music.Stop();
        Assert.Equal(SoundState.Stopping, music.State);
        Step(time: .25f);
        // Half of the fade is over, so the gain is .5 of the event times .8 of the bus times .5.
        // Stopping again must not begin the fade anew, or the next quarter of a second would not
        // end it.
        music.Stop();
        Assert.Equal(.5f * .8f * .5f, music.Gain, 3);
        Step(time: .25f);
        Assert.Equal(SoundState.Stopped, music.State);

        music.Start();
        music.Stop(atOnce: true);
        Assert.Equal(SoundState.Stopped, music.State);
    }

    [Fact]
    public void MusicPlaysAllItsTunesBeforeOneReturns()
    {
        var camp = Compose([1], [1], [1], [1], [1]);
        // The list is built once here; enumerating the bare query again would play ten more times.
        var heard = Enumerable.Range(0, 10).Select(_ =>
        {
            var music = Play(camp.Path);
            music.Stop(atOnce: true);
            return music.Samples;
        }).ToList();
        Assert.Same(camp.Takes[0], heard[0]);
        Assert.Equal(camp.Takes.ToHashSet(), heard.Take(5).ToHashSet());
        Assert.Equal(heard.Take(5), heard.Skip(5));
    }

    [Fact]
    public void WhenATuneHasBeenSungThroughTheNextFollowsAfterABreath()
    {
        // A tune lasts as long as its longest part, here 3 and then 2 seconds. With the two
        // seconds added below, the changes come after about 5 and 4.
        var music = Play(Compose([1, 3], [2, 1]).Path);
        for (var i = 0; i < 2; i++)
        {
            var (tune, frames, softest) = (music.Samples, 0, music.Gain);
            // Compose loaded a bank without buses, yet the .8 of the first bank still holds: .5 *
            // .8 = .4.
            Assert.Equal(0.4f, softest, 3);
            for (; music.Samples == tune; frames++)
            {
                Step(time: 0.1f);
                softest = Math.Min(softest, music.Gain);
            }

            Assert.InRange(softest, 0, 0.1f);
            Assert.Equal(tune.Max(static part => part.Seconds) + 2, frames * 0.1f, 0.15f);
        }
    }

    /// <summary>However long the visits are; the tunes last twenty minutes together.</summary>
    [Fact]
    public void NoPartOfAMusicReturnsWithinEightMinutes()
    {
        var camp = Compose([100, 400], [100, 300], [100, 500]);
        var heard = new Dictionary<(IReadOnlyList<SoundSample>, int), double>();
        for (var visit = 0; visit < 60; visit++)
        {
            var music = Play(camp.Path);
            // Visits last from 20 to 300 seconds in mixed order, so the music is left at many
            // different places.
            for (var left = 20 + visit * 70 % 290; left > 0; left--)
            {
                Step(time: 1);
                // Looks once in each stretch of a hundred seconds, about ten seconds in. The
                // stretch is then known by its tune and its place within the longest part.
                if ((int)(music.Position % 100) != 10)
                    continue;
                var round = (music.Samples, (int)(music.Position % music.Samples.Max(static part => part.Seconds)));
                // The default of -480 lets a stretch pass when it is first heard, even near time
                // zero.
                Assert.True(Host.Clock.UnscaledTime - heard.GetValueOrDefault(round, -480) >= 480);
                heard[round] = Host.Clock.UnscaledTime;
            }

            music.Stop(atOnce: true);
        }

        // The tunes have 4 + 3 + 5 stretches, so the rule was not kept by leaving some of them
        // out.
        Assert.Equal(12, heard.Count);
    }

    [Fact]
    public void MutesHoldForSoundsOfTheirBusNowAndLater()
    {
        var music = Play("event:/music/camp");
        Host.Sound.MuteBus("bus:/Music", true);
        // The mute reaches the music already playing and one started later, but not the click on
        // the other bus.
        Assert.Equal((0, 0, .5f), (music.Gain, Play("event:/music/camp").Gain, Play("event:/ui/click").Gain));
        Host.Sound.MuteBus("bus:/Music", false);
        Assert.Equal(.4f, music.Gain, 3);
        Host.Sound.IsMuted = true;
        Assert.Equal((0, 0), (music.Gain, Play("event:/ui/click").Gain));
    }

    [Fact]
    public void EqualSoundsAtOnceAreNoLouderThanOne()
    {
        // The second click at the same moment gets a gain of 0; a quarter of a second later a new
        // one counts in full.
        Assert.Equal((.5f, 0), (Play("event:/ui/click").Gain, Play("event:/ui/click").Gain));
        Step(time: .25f);
        Assert.Equal(.5f, Play("event:/ui/click").Gain, 3);
    }

    [Fact]
    public void AnUnknownPathIsAnError() =>
        Assert.Throws<KeyNotFoundException>(() => Host.Sound.Create("event:/ui/none"));

    /// <summary>A music with tunes whose parts last so many seconds.</summary>
    private static SoundEvent Compose(params int[][] tunes)
    {
        var music = Host.Sound.Find("event:/music/camp") with
        {
            Takes = [.. tunes.Select(static parts => parts
                .Select(static seconds => new SoundSample(100, 100 * seconds, 0, static () => Stream.Null)).ToArray())],
        };
        Host.Sound.Load(new SoundBank(new Dictionary<string, float>(), [music]));
        return music;
    }

    private static SoundInstance Play(string path)
    {
        var instance = Host.Sound.Create(path);
        instance.Start();
        return instance;
    }
}
