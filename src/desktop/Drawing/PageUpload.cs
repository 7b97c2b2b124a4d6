/*
 * Uploads one page strip by strip, so that several pages can advance in turn on the thread that
 * owns the device. The constructor starts the reading and creates the empty texture; each Advance
 * puts at most one strip into it, on every level the strip reaches. The page gets its texture only
 * with the last row, so nobody draws a half-filled one.
 */
using System.Threading.Channels;
using Microsoft.Xna.Framework.Graphics;
using Tolvan.Engine;
using Rectangle = Microsoft.Xna.Framework.Rectangle;

namespace Tolvan.Desktop;

/// <summary>A page on its way to the graphics card, with its smaller levels.</summary>
internal sealed class PageUpload
{
    private readonly TexturePage _page;
    private readonly ChannelReader<PageStrips.Strip> _strips;
    private readonly Texture2D _texture;
    private readonly int _bytesPerPixel;
    private int _rowsDone;

    /// <param name="takesBlocks">Else they are unpacked on the way.</param>
    public PageUpload(GraphicsDevice device, TexturePage page, bool takesBlocks)
    {
        _page = page;
        _strips = PageStrips.Read(page, takesBlocks);
        var format = page.Format switch
        {
            PageFormat.Mask => SurfaceFormat.Alpha8,
            PageFormat.Blocks when takesBlocks => SurfaceFormat.Dxt5,
            _ => SurfaceFormat.Color,
        };
        // Dxt5 packs 4 by 4 pixels into 16 bytes, which makes one byte per pixel, as with Alpha8.
        _bytesPerPixel = format == SurfaceFormat.Color ? 4 : 1;
        _texture = new Texture2D(device, page.Width, page.Height, page.Levels > 1, format);
    }

    public bool IsDone => _rowsDone == _page.Height;

    /// <summary>Takes the next strip if it is ready. A damaged page leaves gaps, and the game goes on.</summary>
    public bool Advance()
    {
        // A failed channel completes only after its waiting strips are read, so all good rows are
        // in before the failure shows.
        if (_strips.TryRead(out var strip))
            using (strip)
                Put(strip.Top, strip.Rows, strip.Pixels);
        else if (_strips.Completion.Exception?.InnerException is { } failure)
        {
            Log.Error($"{_page.Name} can't be read: {failure.Message}");
            // Blank rows for all that is missing. With four bytes per pixel all levels together
            // need less than 4 * 4/3, about 5.34 bytes per pixel of the first, so 6 is enough.
            Put(_rowsDone, _page.Height - _rowsDone, new byte[6 * _page.Width * (_page.Height - _rowsDone)]);
        }
        else
            return false;
        return true;
    }

    /// <summary>
    /// Also ends when the reading has failed; the next Advance then deals with the failure.
    /// </summary>
    public Task WhenReady() => _strips.WaitToReadAsync().AsTask();

    private void Put(int top, int rows, byte[] pixels)
    {
        // The levels of a strip lie one behind the other in pixels. With a width of 1024, top 256
        // and 128 rows, level 1 goes to row 128 with 64 rows of 512 pixels, and in Color starts at
        // byte 524288.
        for (var (level, start) = (0, 0); level < _page.Levels && rows >> level > 0; level++)
        {
            var area = new Rectangle(0, top >> level, _page.Width >> level, rows >> level);
            var length = _bytesPerPixel * area.Width * area.Height;
            _texture.SetData(level, area, pixels, start, length);
            start += length;
        }

        // Counts rows only, so strips have to come from top to bottom without gaps.
        if ((_rowsDone += rows) == _page.Height)
            _page.DeviceTexture = _texture;
    }
}
