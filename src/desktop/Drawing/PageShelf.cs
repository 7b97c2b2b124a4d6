using Microsoft.Xna.Framework.Graphics;
using Tolvan.Engine;

namespace Tolvan.Desktop;

/// <summary>The pages on the card. When they outgrow their room, those unseen for longest go.</summary>
internal sealed class PageShelf(GraphicsDevice device, bool takesBlocks)
{
    private readonly Dictionary<TexturePage, long> _lastDrawn = [];
    private long _frame;

    /// <summary>In bytes. A frame that needs more gets more.</summary>
    public long Room { get; set; }

    public void BeginFrame()
    {
        _frame++;
        var count = _lastDrawn.Count;
        foreach (var (page, _) in _lastDrawn)
            if (page.IsDestroyed)
                _lastDrawn.Remove(page);
        if (_lastDrawn.Count < count)
            FreeDisposed();
    }

    /// <summary>It is drawn in this frame.</summary>
    public void Note(TexturePage page) => _lastDrawn[page] = _frame;

    /// <summary>For the noted pages, at the cost of any that this frame doesn't draw.</summary>
    public void MakeRoom()
    {
        var excess = _lastDrawn.Keys.Sum(BytesOf) - Room;
        if (excess <= 0)
            return;
        foreach (var (page, _) in _lastDrawn.Where(entry => entry.Value < _frame).OrderBy(static entry => entry.Value)
            .ToList().TakeWhile(_ => excess > 0))
        {
            excess -= BytesOf(page);
            _lastDrawn.Remove(page);
            page.LeaveDevice();
        }

        FreeDisposed();
    }

    private long BytesOf(TexturePage page) =>
        page.Format == PageFormat.Blocks && !takesBlocks ? 4 * page.FullBytes : page.FullBytes;

    /// <summary>MonoGame does so two pictures later, when the new pages would be there already.</summary>
    private void FreeDisposed()
    {
        if (device.RenderTargetCount > 0)
            return;
        device.Present();
        device.Present();
    }
}
