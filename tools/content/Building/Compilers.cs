using Tolvan.Content.Pictures;

namespace Tolvan.Content.Building;

/// <summary>Which folders become bundles, and by whom.</summary>
internal static class Compilers
{
    private static readonly AtlasCompiler Atlas = new();

    /// <summary>A folder without a compiler is looked through for more folders.</summary>
    public static ICompiler? For(string folder, bool hasFiles) => folder.Split('/') switch
    {
        ["atlas", ..] when hasFiles => Atlas,
        _ => null,
    };
}
