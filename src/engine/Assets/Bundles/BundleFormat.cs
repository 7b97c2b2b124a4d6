namespace Tolvan.Engine;

/// <summary>
/// A bundle file: mark, packed and full size of the head, the head, the pixels of its pages, then its large data.
/// The head names the bundle, its pages, and its assets with all but those. It is packed with a checksum.
/// </summary>
internal static class BundleFormat
{
    public const int Mark = 0x354E4254;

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
