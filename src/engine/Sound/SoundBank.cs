/*
 * Turns a bank into bytes and back. All descriptions come first, and only sizes are stored for the
 * samples: Read finds each one by adding up the sizes before it, starting from a stored offset.
 * ReadEvent and WriteEvent must therefore keep the same fields in the same order, and the packed
 * bytes must follow in the order in which the samples are described.
 */
using System.Text;

namespace Tolvan.Engine;

/// <summary>
/// The sounds of one bank file. Little-endian: "TSND", the bus levels and the events, each as a count and its items,
/// then the samples' packed bytes one after the other. Texts are UTF-8 after their length.
/// </summary>
public sealed record SoundBank(IReadOnlyDictionary<string, float> Buses, IReadOnlyList<SoundEvent> Events)
{
    private static ReadOnlySpan<byte> Mark => "TSND"u8;

    /// <summary>A sample is read from <paramref name="data"/> when it is asked for.</summary>
    public static SoundBank Read(RawData data)
    {
        using var input = new BinaryReader(new BufferedStream(data.Open(0, data.Length)), Encoding.UTF8);
        if (!Mark.SequenceEqual(input.ReadBytes(Mark.Length)))
            throw new InvalidDataException("This is no sound bank.");
        var buses = new Dictionary<string, float>();
        for (var count = input.ReadInt32(); count > 0; count--)
            buses.Add(input.ReadString(), input.ReadSingle());
        var events = new SoundEvent[input.ReadInt32()];
        // Offset of the first packed byte, moved on by each sample read. From 1000, sizes of 300
        // and 200 put samples at 1000 and 1300 and leave 1500, which the check below compares with
        // the length of the data.
        var position = input.ReadInt32();
        for (var i = 0; i < events.Length; i++)
            events[i] = ReadEvent(input, data, ref position);
        if (position > data.Length)
            throw new InvalidDataException("The sound bank ends too early.");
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
        // The offset of the packed bytes isn't known until all events are written, so a zero holds
        // its place and is overwritten at the end.
        var startAt = stream.Position;
        output.Write(0);
        foreach (var sound in Events)
            WriteEvent(output, sound);
        var start = (int)stream.Position;
        // Each sample must yield exactly the PackedLength written for it, or those after it would
        // be read from the wrong place.
        foreach (var sample in Events.SelectMany(sound => sound.Samples))
            sample.OpenPacked().CopyTo(stream);
        stream.Position = startAt;
        output.Write(start);
        return stream.ToArray();
    }

    private static SoundEvent ReadEvent(BinaryReader input, RawData data, ref int position)
    {
        var path = input.ReadString();
        var id = new Guid(input.ReadBytes(16));
        var bus = input.ReadString();
        var loops = input.ReadBoolean();
        var fade = input.ReadSingle();
        var level = input.ReadSingle();
        // Takes may differ in their number of samples, so each has its own count before its items.
        var takes = new SoundSample[input.ReadInt32()][];
        for (var i = 0; i < takes.Length; i++)
        {
            takes[i] = new SoundSample[input.ReadInt32()];
            for (var j = 0; j < takes[i].Length; j++)
                takes[i][j] = ReadSample(input, data, ref position);
        }
        return new SoundEvent(path, id, bus, loops, fade, level, takes);
    }

    private static SoundSample ReadSample(BinaryReader input, RawData data, ref int position)
    {
        var (rate, frames, size) = (input.ReadInt32(), input.ReadInt32(), input.ReadInt32());
        // Kept apart from the running position, which moves on with later samples, while the
        // stream is opened only on demand. A lambda couldn't capture the ref parameter either.
        var start = position;
        position += size;
        return new SoundSample(rate, frames, size, () => data.Open(start, size));
    }

    private static void WriteEvent(BinaryWriter output, SoundEvent sound)
    {
        output.Write(sound.Path);
        output.Write(sound.Id.ToByteArray());
        output.Write(sound.Bus);
        output.Write(sound.Loops);
        output.Write(sound.FadeOut);
        output.Write(sound.Level);
        output.Write(sound.Takes.Count);
        foreach (var take in sound.Takes)
        {
            output.Write(take.Count);
            foreach (var sample in take)
            {
                output.Write(sample.Rate);
                output.Write(sample.Frames);
                output.Write(sample.PackedLength);
            }
        }
    }
}
