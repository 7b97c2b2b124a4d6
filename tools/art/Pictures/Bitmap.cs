namespace Tolvan.Content.Pictures;

/// <param name="Pixels">RGBA, alpha premultiplied, top row first.</param>
internal sealed record Bitmap(int Width, int Height, byte[] Pixels)
{
    public static readonly Bitmap Clear = new(1, 1, new byte[4]);
}
