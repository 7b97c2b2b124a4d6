namespace Tolvan.Engine.Tests;

public class SoundBankTests
{
    [Fact]
    public void ABankComesBackAsItWasWritten()
    {
        var noise = Enumerable.Range(0, 40000).Select(i => (short)(i * i));
        short[] mono = [0, 100, short.MaxValue, short.MinValue, .. noise];
        short[] stereo = [1, -1, short.MinValue, short.MaxValue, 7, 8, 0, 0];
        var click = new SoundEvent("event:/ui/click", SoundEvent.IdOf("event:/ui/click"), "bus:/Sfx", false, 0, .5f,
            [[SoundSample.FromPcm(22050, 1, mono)], [SoundSample.FromPcm(44100, 2, stereo)]]);
        var song = new SoundEvent(
            "event:/music/song", SoundEvent.IdOf("event:/music/song"), "bus:/Music", true, 1.5f, 1,
            [[SoundSample.FromPcm(32000, 2, stereo), SoundSample.FromPcm(32000, 1, mono)]]);

        var written = new SoundBank(new Dictionary<string, float> { ["bus:/Music"] = .6f }, [click, song]).Write();
        var bank = SoundBank.Read(new RawData("bank", written));

        Assert.Equal(.6f, bank.Buses["bus:/Music"]);
        Assert.Equal(2, bank.Events.Count);
        Assert.Equal(click with { Takes = bank.Events[0].Takes }, bank.Events[0]);
        Assert.Equal(song with { Takes = bank.Events[1].Takes }, bank.Events[1]);
        Assert.Equal(mono, bank.Events[0].Takes[0][0].ReadPcm());
        Assert.Equal(stereo, bank.Events[0].Takes[1][0].ReadPcm());
        Assert.Equal(stereo, bank.Events[1].Takes[0][0].ReadPcm());
        Assert.Equal(mono, bank.Events[1].Takes[0][1].ReadPcm());
        Assert.Equal(4, bank.Events[1].Takes[0][0].Frames);
    }
}
