/*
 * Has the four ints of SDL's own rectangle in the same order, so native calls can fill it
 * directly.
 */
using System.Runtime.InteropServices;

namespace Tolvan.Desktop;

[StructLayout(LayoutKind.Sequential)]
internal readonly record struct SdlRectangle(int X, int Y, int Width, int Height)
{
    /// <summary>
    /// The right and bottom edges lie outside.
    /// </summary>
    public bool Contains(int x, int y) => x >= X && x < X + Width && y >= Y && y < Y + Height;

    /// <summary>Made smaller where it has to be.</summary>
    public SdlRectangle MovedInto(in SdlRectangle other)
    {
        var (width, height) = (Math.Min(Width, other.Width), Math.Min(Height, other.Height));
        // With the size cut first, the upper limit can't fall below the lower one, for which Clamp
        // would throw.
        return new SdlRectangle(
            Math.Clamp(X, other.X, other.X + other.Width - width),
            Math.Clamp(Y, other.Y, other.Y + other.Height - height), width, height);
    }
}
