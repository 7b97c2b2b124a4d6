namespace Tolvan.Engine;

/// <summary>
/// A bundle file: mark, packed and full size of the head, the head, then the pixels of its pages.
/// The head names the bundle, its pages, and its assets with all but pixels.
/// </summary>
internal static class BundleFormat
{
    public const int Mark = 0x314E4254;

    public enum Kind : byte
    {
        Data,
        Template,
        Material,
        Sprite,
        Font,
        Manifest,
        Clips,
    }
}
