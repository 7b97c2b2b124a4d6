namespace OrvoGame.World.Fog;

public enum FogChunkType : byte
{
    /// <summary>Opens with keys or dragon power.</summary>
    Normal,

    Paid,

    /// <summary>Opens when the element with a tenth of its value is put on its base tile.</summary>
    Mask,
}
