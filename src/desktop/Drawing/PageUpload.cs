using System.Threading.Channels;
using Microsoft.Xna.Framework.Graphics;
using Tolvan.Engine;
using Rectangle = Microsoft.Xna.Framework.Rectangle;

namespace Tolvan.Desktop;

/// <summary>A page on its way to the graphics card, with its smaller levels.</summary>
internal sealed class PageUpload : IDisposable
{
    private readonly CancellationTokenSource _stop = new();
    private readonly ChannelReader<PageStrips.Strip> _strips;
    private readonly Texture2D _texture;
    private int _rowsDone;

    public PageUpload(GraphicsDevice device, TexturePage page)
    {
        Page = page;
        _strips = PageStrips.Read(page, _stop.Token);
        _texture = new Texture2D(device, page.Width, page.Height, page.Levels > 1,
            page.IsMask ? SurfaceFormat.Alpha8 : SurfaceFormat.Color);
    }

    public TexturePage Page { get; }

    public bool IsOver => _rowsDone == Page.Height || Page.IsDestroyed;

    /// <summary>Takes the next strip if it is ready. A damaged page leaves gaps, and the game goes on.</summary>
    public bool Advance()
    {
        if (_strips.TryRead(out var strip))
            using (strip)
                Put(strip.Top, strip.Rows, strip.Pixels);
        else if (_strips.Completion.Exception?.InnerException is { } failure)
        {
            Log.Error($"{Page.Name} can't be read: {failure.Message}");
            Put(_rowsDone, Page.Height - _rowsDone, new byte[6 * Page.Width * (Page.Height - _rowsDone)]);
        }
        else
            return false;
        return true;
    }

    public Task WhenReady() => _strips.WaitToReadAsync().AsTask();

    /// <summary>Gives it up, unless it is done.</summary>
    public void Dispose()
    {
        _stop.Cancel();
        if (Page.DeviceTexture != _texture)
            _texture.Dispose();
    }

    private void Put(int top, int rows, byte[] pixels)
    {
        for (var (level, start) = (0, 0); level < Page.Levels && rows >> level > 0; level++)
        {
            var area = new Rectangle(0, top >> level, Page.Width >> level, rows >> level);
            _texture.SetData(level, area, pixels, start, Page.BytesPerPixel * area.Width * area.Height);
            start += Page.BytesPerPixel * area.Width * area.Height;
        }

        if ((_rowsDone += rows) == Page.Height)
            Page.DeviceTexture = _texture;
    }
}
