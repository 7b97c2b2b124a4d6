/*
 * Turns each frame into one hash, so that two runs can be compared frame by frame. Take feeds in
 * the drawn items, a grid of hit tests, the sounds and the new diary lines, in that order; another
 * order gives other digests.
 */
using System.Runtime.InteropServices;
using System.Security.Cryptography;

namespace Tolvan.Play.Tests;

/// <summary>Boils each frame down to a digest: what is drawn and where, what lies under a few points, what sounds, what happened.</summary>
internal sealed class Recorder
{
    private readonly List<string> _frames = [];
    private readonly IncrementalHash _hash = IncrementalHash.CreateHash(HashAlgorithmName.MD5);
    private int _lines;

    public IReadOnlyList<string> Frames => _frames;

    public void Take(IReadOnlyList<string> diary)
    {
        foreach (var item in Host.Drawing.Items)
            Add(item.Drawable.Object.Name, item.Area, item.Color, item.SortingOrder, (int)(item.Material?.Shading ?? Shading.Plain));
        // Probes 21 points, from (180, 160) to (540, 1120); a point with nothing under it still
        // adds its zero.
        for (var x = 1; x < 4; x++)
            for (var y = 1; y < 8; y++)
                Add(Host.Input.Hit(new Vector2(x * 180, y * 160))?.Name ?? "", 0);
        foreach (var sound in Host.Sound.Sounding)
            Add(sound.Event.Path, sound.Gain);
        // The position is kept between frames, so a line counts only in the frame where it first
        // appears.
        for (; _lines < diary.Count; _lines++)
            Add(diary[_lines], 0);
        // The reset makes each digest stand for its own frame alone.
        _frames.Add(Convert.ToHexString(_hash.GetHashAndReset()));
    }

    private void Add<T>(string name, T values)
        where T : unmanaged
    {
        // Names and values go in as raw memory, which is why the values must be unmanaged.
        _hash.AppendData(MemoryMarshal.AsBytes(name.AsSpan()));
        _hash.AppendData(MemoryMarshal.AsBytes(new ReadOnlySpan<T>(in values)));
    }

    private void Add(string name, Rect area, Color color, int order, int shading) => Add(name, (area, color, order, shading));
}
