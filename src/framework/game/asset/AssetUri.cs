namespace OrvoFramework.Game;

/// <summary>Names an asset by its bundle and its name in there, both lower-case.</summary>
public class AssetUri(string assetPath, string assetName)
{
    /// <summary>The asset that is called like its bundle's file.</summary>
    public AssetUri(string assetPath)
        : this(assetPath, Path.GetFileNameWithoutExtension(assetPath))
    {
    }

    public string AssetPath { get; } = assetPath.ToLowerInvariant();

    public string AssetName { get; } = assetName.ToLowerInvariant();

    public static implicit operator string(AssetUri uri) => uri.ToString();

    public override string ToString() => $"{AssetPath}({AssetName})";
}
