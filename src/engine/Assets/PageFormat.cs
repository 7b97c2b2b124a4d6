namespace Tolvan.Engine;

/// <summary>What a page's stream holds, top row first.</summary>
public enum PageFormat
{
    /// <summary>RGBA, alpha premultiplied.</summary>
    Exact,

    /// <summary>All white, so a pixel is one byte: its alpha. Has one level.</summary>
    Mask,

    /// <summary>
    /// <see cref="PixelBlocks"/>, a byte per pixel: strips of <see cref="TexturePage.StripRows"/> rows, each followed
    /// by its smaller levels. Both sides of each level are whole blocks.
    /// </summary>
    Blocks,
}
