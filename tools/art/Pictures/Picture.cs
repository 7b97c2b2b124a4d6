using System.Numerics;
using Tolvan.Engine;

namespace Tolvan.Content.Pictures;

/// <summary>A drawn SVG without its empty margins.</summary>
/// <param name="Size">Of the whole viewBox, in units.</param>
/// <param name="Anchor">From its lower left corner.</param>
/// <param name="Content">The part that the bitmap shows, in units from the lower left corner.</param>
internal sealed record Picture(Vector2 Size, Vector2 Anchor, Slices Slices, Rect Content, Bitmap Bitmap);
