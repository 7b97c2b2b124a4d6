namespace Tolvan.Engine;

/// <param name="Advance">To the next pen position.</param>
/// <param name="Box">Where the picture lies, from the pen on the baseline, y up. Empty for a blank.</param>
/// <param name="Uv">Its place on the page, 0..1 with y down.</param>
public sealed record Glyph(TexturePage Page, float Advance, Rect Box, Rect Uv);
