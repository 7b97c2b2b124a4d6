/*
 * Writes a sample as a WAV file of 16 bits in two channels: 44 bytes of header, then the values as
 * ReadPcm gives them.
 */
using System.Runtime.InteropServices;
using Tolvan.Engine;

namespace Tolvan.Content.Sounds;

internal static class WaveFile
{
    public static void Write(string path, SoundSample sample)
    {
        var data = MemoryMarshal.AsBytes<short>(sample.ReadPcm());
        using var file = new BinaryWriter(File.Create(path));
        file.Write("RIFF"u8);
        // Counts all bytes after this field: 36 of header and the data.
        file.Write(36 + data.Length);
        file.Write("WAVEfmt "u8);
        file.Write(16);
        file.Write((short)1);
        file.Write((short)2);
        file.Write(sample.Rate);
        // Bytes a second, at 4 for each frame of two shorts.
        file.Write(sample.Rate * 4);
        file.Write((short)4);
        file.Write((short)16);
        file.Write("data"u8);
        file.Write(data.Length);
        file.Write(data);
    }
}
