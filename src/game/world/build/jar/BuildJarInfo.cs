/*
 * Holds what a jar must remember: its tile, the seconds left and its price. BuildJarItem counts
 * the time down in here, so a save has the current value.
 */
using OrvoFramework.Core.Archive;

namespace OrvoGame.World.Build.Item;

public sealed class BuildJarInfo : IArchiveInfo
{
    public Vector2Int Position { get; set; } = Configure.InvalidTileIndex;

    /// <summary>Seconds left.</summary>
    public float Time { get; set; }

    /// <summary>In gems.</summary>
    public int Price { get; set; }

    public void Encode(ArchiveEncoder encoder)
    {
        encoder.Write("Position", Position);
        encoder.WriteMinor("Time", Time);
        encoder.Write("Price", Price);
    }

    /// <summary>
    /// The current values go along as defaults for fields that are absent.
    /// </summary>
    public void Decode(ArchiveDecoder decoder)
    {
        Position = decoder.Read("Position", Position);
        Time = decoder.Read("Time", Time);
        Price = decoder.Read("Price", Price);
    }
}
