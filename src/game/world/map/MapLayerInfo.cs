using OrvoFramework.Core.Archive;

namespace OrvoGame.World.Map;

/// <summary>Where the camera stands over a world.</summary>
public sealed class MapLayerInfo : IArchiveInfo
{
    /// <summary>Far from any map until the world has been shown.</summary>
    public Vector3 Position { get; private set; } = new(1000);

    public float Scale { get; private set; } = 1;

    public void SetPosition(Vector3 position) => Position = position;

    public void SetScale(float scale) => Scale = scale;

    public void Encode(ArchiveEncoder encoder)
    {
        encoder.WriteMinor("Position", Position);
        encoder.WriteMinor("Scale", Scale);
    }

    public void Decode(ArchiveDecoder decoder)
    {
        Position = decoder.Read("Position", Position);
        Scale = decoder.Read("Scale", Scale);
    }
}
