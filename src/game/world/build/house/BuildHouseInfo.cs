using OrvoFramework.Core.Archive;

namespace OrvoGame.World.Build.Item;

public sealed class BuildHouseInfo : IArchiveInfo
{
    public Vector2Int Position { get; set; } = Configure.InvalidTileIndex;

    /// <summary>Seconds that the first sleeper has slept.</summary>
    public float Time { get; set; }

    /// <summary>Unique ids of workers, in the order in which they came.</summary>
    public List<int> SleepList { get; } = [];

    /// <inheritdoc cref="SleepList"/>
    public List<int> RestList { get; } = [];

    public void Encode(ArchiveEncoder encoder)
    {
        encoder.Write("Position", Position);
        encoder.WriteMinor("Time", Time);
        encoder.WriteArray("SleepList", SleepList.ToArray());
        encoder.WriteArray("RestList", RestList.ToArray());
    }

    public void Decode(ArchiveDecoder decoder)
    {
        Position = decoder.Read("Position", Position);
        Time = decoder.Read("Time", Time);
        SleepList.AddRange(decoder.ReadArray<int>("SleepList", []));
        RestList.AddRange(decoder.ReadArray<int>("RestList", []));
    }
}
