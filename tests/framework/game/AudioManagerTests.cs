/*
 * Checks AudioManager against a bank of one sound and two pieces of music, all made from the same
 * sample. Requests go through AudioManager, and results are read from Host.Sound by way of
 * Sounding, in the order in which the sounds began. A stopped sound first shows as Stopping and is
 * gone only after a Tick, so most tests compare the list on both sides of one.
 */
using OrvoFramework.Game;

namespace OrvoFramework.Tests.Game;

public sealed class AudioManagerTests : FrameworkTest
{
    private static readonly AssetUri Click = new("ui", "Click");
    private static readonly AssetUri Camp = new("music", "camp");
    private static readonly AssetUri Level = new("music", "level");

    public AudioManagerTests()
    {
        AudioManager.Startup();
        var second = new SoundSample(100, 100, 0, static () => Stream.Null);
        Host.Sound.Load(new SoundBank(new Dictionary<string, float>(), [
            Event("event:/ui/click", "bus:/Sfx", false),
            Event("event:/music/camp", "bus:/Music", true),
            Event("event:/music/level", "bus:/Music", true),
        ]));

        SoundEvent Event(string path, string bus, bool loops) =>
            new(path, SoundEvent.IdOf(path), bus, loops, 0.5f, 1, [[second]]);
    }

    /// <summary>
    /// Cuts the leading "event:/" off the path and asks the host anew at each use, so it shows the
    /// state of that moment.
    /// </summary>
    private static IEnumerable<(string, SoundState)> Sounding =>
        Host.Sound.Sounding.Select(static sound => (sound.Event.Path["event:/".Length..], sound.State));

    [Fact]
    public void TheSameMusicGoesOnAndAnotherOneTakesOver()
    {
        var camp = AudioManager.PlayMusic(Camp, volume: 0.5f);
        Assert.Equal(camp, AudioManager.PlayMusic(Camp));
        // Asking for the music that is already playing gives back its id and leaves the volume at
        // 0.5, although the second request named none.
        Assert.Equal(0.5f, Assert.Single(Host.Sound.Sounding).Volume);
        Assert.NotEqual(camp, AudioManager.PlayMusic(Level));
        Assert.Equal([("music/camp", SoundState.Stopping), ("music/level", SoundState.Playing)], Sounding);
        // Unknown music gives the id 0 and doesn't stop what is playing.
        Assert.Equal(0u, AudioManager.PlayMusic(new AssetUri("music", "none")));
        Tick(1);
        Assert.Equal([("music/level", SoundState.Playing)], Sounding);
    }

    [Fact]
    public void MusicAskedForWhileItFadesStartsAnew()
    {
        var fading = AudioManager.PlayMusic(Camp);
        AudioManager.StopAllMusic();
        // Fading music no longer counts as playing, so the same piece gets a new id. After the
        // tick only the new one is left.
        Assert.NotEqual(fading, AudioManager.PlayMusic(Camp));
        Tick(1);
        Assert.Equal([("music/camp", SoundState.Playing)], Sounding);
    }

    [Fact]
    public void SoundsAreStoppedByTheirIdsOrAllAtOnce()
    {
        var click = AudioManager.PlaySound(Click);
        AudioManager.PlayMusic(Camp);
        AudioManager.StopAudio(click);
        Assert.Equal([("ui/click", SoundState.Stopping), ("music/camp", SoundState.Playing)], Sounding);
        // Music isn't a sound in this sense: camp must outlast the call.
        AudioManager.StopAllSound();
        AudioManager.PlayMusic(Camp);
        Tick(1);
        Assert.Equal([("music/camp", SoundState.Playing)], Sounding);
        AudioManager.Shutdown();
        // A tick without any time is enough here, as nothing is left to fade after Shutdown.
        Tick(0);
        Assert.Empty(Sounding);
    }

    [Fact]
    public void OnlyTheBankTellsWhatLoops()
    {
        // Both flags contradict the bank, which has click end and camp loop. After two seconds
        // only camp still sounds.
        AudioManager.PlaySound(Click, isLoop: true);
        AudioManager.PlayMusic(Camp, isLoop: false);
        Tick(2);
        Assert.Equal([("music/camp", SoundState.Playing)], Sounding);
    }

    [Fact]
    public void AnUnknownSoundIsAWarning()
    {
        using var lines = new LogLines();
        Assert.Equal(0u, AudioManager.PlaySound(new AssetUri("ui", "none")));
        Assert.Equal(["Warning: [Warning] can't play audio : ui(none)"], lines);
    }

    [Fact]
    public void MusicAndSoundsAreMutedApart()
    {
        AudioManager.MuteAllMusic(true);
        AudioManager.PlaySound(Click);
        AudioManager.PlayMusic(Camp);
        // Muting also holds for music that starts later: click has the gain 1 and camp 0. Below,
        // the switch reaches sounds already playing.
        Assert.Equal([1, 0], Host.Sound.Sounding.Select(static sound => sound.Gain));
        AudioManager.MuteAllMusic(false);
        AudioManager.MuteAllSound(true);
        Assert.Equal([0, 1], Host.Sound.Sounding.Select(static sound => sound.Gain));
    }

    private static void Tick(float time)
    {
        // The host steps first, so AudioManager sees the sounds as this step left them.
        Host.Step(time);
        AudioManager.Tick(time);
    }
}
