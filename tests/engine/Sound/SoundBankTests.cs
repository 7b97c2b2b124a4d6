/*
 * Writes a bank of two events to bytes, reads it back and checks that buses, events, takes and
 * sample lengths survive.
 */
using Tolvan.Content.Sounds;

namespace Tolvan.Engine.Tests;

public class SoundBankTests
{
    [Fact]
    public void ABankComesBackAsItWasWritten()
    {
        // The samples hold 500, 7 and 960 frames of two values each, so each can be told by its
        // length alone.
        SoundSample[] samples =
            [.. new[] { 500, 7, 960 }.Select(static frames => SamplePacker.Pack(32000, new short[2 * frames], false))];
        var click = new SoundEvent(
            "event:/ui/click", SoundEvent.IdOf("event:/ui/click"), "bus:/Sfx", false, 0, .5f,
            [[samples[0]], [samples[1]]]);
        var song = new SoundEvent(
            "event:/music/song", SoundEvent.IdOf("event:/music/song"), "bus:/Music", true, 1.5f, 1,
            [[samples[2], samples[0]]]);

        var written = new SoundBank(new Dictionary<string, float> { ["bus:/Music"] = .6f }, [click, song]).Write();
        var bank = SoundBank.Read(new RawData("bank", written));

        Assert.Equal(.6f, bank.Buses["bus:/Music"]);
        Assert.Equal(2, bank.Events.Count);
        // Record equality would compare the Takes collections by reference; putting the read ones
        // into the written event leaves the other values to be compared.
        Assert.Equal(click with { Takes = bank.Events[0].Takes }, bank.Events[0]);
        Assert.Equal(song with { Takes = bank.Events[1].Takes }, bank.Events[1]);
        Assert.Equal([1, 1, 2], bank.Events.SelectMany(static sound => sound.Takes).Select(static take => take.Count));
        // The first sample belongs to both events, so 500 comes back twice.
        Assert.Equal(
            [500, 7, 960, 500], bank.Events.SelectMany(static sound => sound.Samples).Select(Unpack));

        static int Unpack(SoundSample sample) => sample.ReadPcm().Length / 2;
    }
}
