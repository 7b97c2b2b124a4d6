namespace Tolvan.Engine;

/// <summary>
/// Texts that are there from the first moment, by their path without ending, such as "config/defaults".
/// </summary>
public static class BuiltInTexts
{
    /// <summary>The bundle that holds them; the game never loads it as one.</summary>
    public const string Bundle = "texts";

    public static string? Read(string path) =>
        Host.Bundles.Load(Path.Combine(Host.Setup.Folders.Data, Bundle))?.Find<RawData>(path)?.Text;
}
