using Tolvan.Engine;

namespace Tolvan.Content.Pictures;

/// <summary>Where a bitmap lies, in pixels from the upper left corner of its page.</summary>
internal readonly record struct Spot(Page Page, int X, int Y, int Width, int Height)
{
    public Rect Uv
    {
        get
        {
            var page = Page.Texture;
            return new Rect(
                (float)X / page.Width, (float)Y / page.Height, (float)Width / page.Width, (float)Height / page.Height);
        }
    }
}
