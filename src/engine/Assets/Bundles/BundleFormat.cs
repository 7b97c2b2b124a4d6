namespace Tolvan.Engine;

/// <summary>
/// A bundle file: mark, packed and full size of the head, the head, the pixels of its pages, then its large data.
/// The head names the bundle, its pages, and its assets with all but those.
/// </summary>
internal static class BundleFormat
{
    public const int Mark = 0x344E4254;

    public enum Kind : byte
    {
        Data,
        Template,
        Material,
        Sprite,
        Font,
        Manifest,
        Clips,
        LargeData,
        Loan,
    }
}
