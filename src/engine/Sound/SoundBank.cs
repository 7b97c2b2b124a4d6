using System.Text;

namespace Tolvan.Engine;

/// <summary>
/// The sounds of one bank file. Little-endian: "TSND", the bus levels and the events, each as a count and its items,
/// then the samples' packed bytes one after the other. Texts are UTF-8 after their length.
/// </summary>
public sealed record SoundBank(IReadOnlyDictionary<string, float> Buses, IReadOnlyList<SoundEvent> Events)
{
    private static ReadOnlySpan<byte> Mark => "TSND"u8;

    /// <summary>Keeps <paramref name="bytes"/>; a sample is unpacked when it is first asked for.</summary>
    public static SoundBank Read(byte[] bytes)
    {
        if (!bytes.AsSpan().StartsWith(Mark))
            throw new InvalidDataException("This is no sound bank.");
        using var input = new BinaryReader(new MemoryStream(bytes, Mark.Length, bytes.Length - Mark.Length), Encoding.UTF8);
        var buses = new Dictionary<string, float>();
        for (var count = input.ReadInt32(); count > 0; count--)
            buses.Add(input.ReadString(), input.ReadSingle());
        var events = new SoundEvent[input.ReadInt32()];
        var position = input.ReadInt32();
        for (var i = 0; i < events.Length; i++)
            events[i] = ReadEvent(input, bytes, ref position);
        return new SoundBank(buses, events);
    }

    public byte[] Write()
    {
        using var stream = new MemoryStream();
        stream.Write(Mark);
        using var output = new BinaryWriter(stream, Encoding.UTF8);
        output.Write(Buses.Count);
        foreach (var (bus, level) in Buses)
        {
            output.Write(bus);
            output.Write(level);
        }
        output.Write(Events.Count);
        var startAt = stream.Position;
        output.Write(0);
        foreach (var sound in Events)
            WriteEvent(output, sound);
        var start = (int)stream.Position;
        foreach (var sample in Events.SelectMany(sound => sound.Samples))
            output.Write(sample.Packed.Span);
        stream.Position = startAt;
        output.Write(start);
        return stream.ToArray();
    }

    private static SoundEvent ReadEvent(BinaryReader input, byte[] bytes, ref int position)
    {
        var path = input.ReadString();
        var id = new Guid(input.ReadBytes(16));
        var bus = input.ReadString();
        var loops = input.ReadBoolean();
        var fade = input.ReadSingle();
        var level = input.ReadSingle();
        var samples = new SoundSample[input.ReadInt32()];
        for (var i = 0; i < samples.Length; i++)
        {
            var (rate, channels, frames, size) = (input.ReadInt32(), input.ReadInt32(), input.ReadInt32(), input.ReadInt32());
            samples[i] = new SoundSample(rate, channels, frames, bytes.AsMemory(position, size));
            position += size;
        }
        return new SoundEvent(path, id, bus, loops, fade, level, samples);
    }

    private static void WriteEvent(BinaryWriter output, SoundEvent sound)
    {
        output.Write(sound.Path);
        output.Write(sound.Id.ToByteArray());
        output.Write(sound.Bus);
        output.Write(sound.Loops);
        output.Write(sound.FadeOut);
        output.Write(sound.Level);
        output.Write(sound.Samples.Count);
        foreach (var sample in sound.Samples)
        {
            output.Write(sample.Rate);
            output.Write(sample.Channels);
            output.Write(sample.Frames);
            output.Write(sample.Packed.Length);
        }
    }
}
