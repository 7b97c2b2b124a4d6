using System.Runtime.InteropServices;
using System.Security.Cryptography;

namespace Tolvan.Play.Tests.Camp;

/// <summary>Boils each frame down to a digest: what is drawn and where, what a tap would hit, what sounds.</summary>
internal sealed class FrameRecorder : Component, IFrameHook
{
    private readonly IncrementalHash _hash = IncrementalHash.CreateHash(HashAlgorithmName.MD5);

    public List<string> Frames { get; } = [];

    public void OnFrame()
    {
        foreach (var item in Host.Drawing.Items)
        {
            var shading = (int)(item.Material?.Shading ?? Shading.Plain);
            Add(item.Drawable.Object.Name, (item.Area, item.Color, item.SortingOrder, shading));
        }

        for (var x = 1; x < 4; x++)
            for (var y = 1; y < 8; y++)
                Add(Host.Input.Hit(new Vector2(x * 180, y * 160))?.Name ?? "", 0);
        foreach (var sound in Host.Sound.Sounding)
            Add(sound.Event.Path, sound.Gain);
        Frames.Add(Convert.ToHexString(_hash.GetHashAndReset()));
    }

    /// <summary>
    /// Without the number in a window's name, which counts on from one game of a process to the next.
    /// </summary>
    private void Add<T>(string name, T values)
        where T : unmanaged
    {
        _hash.AppendData(MemoryMarshal.AsBytes(name.Split('<')[0].AsSpan()));
        _hash.AppendData(MemoryMarshal.AsBytes(new ReadOnlySpan<T>(in values)));
    }
}
