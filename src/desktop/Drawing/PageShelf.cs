using Microsoft.Xna.Framework.Graphics;
using Tolvan.Engine;

namespace Tolvan.Desktop;

/// <summary>The pages on the card. When they outgrow their room, those unseen for longest go.</summary>
internal sealed class PageShelf(GraphicsDevice device)
{
    /// <summary>Frames without being drawn, after which a page is no longer part of what is shown.</summary>
    private const int IdleFrames = 120;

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

    /// <summary>It is drawn in this frame, or sets out for the card.</summary>
    public void Note(TexturePage page) => _lastDrawn[page] = _frame;

    /// <summary>For the noted pages, at the cost of any that this frame doesn't draw; idle ones go first.</summary>
    public void MakeRoom(List<TexturePage> wanted)
    {
        var excess = Excess();
        if (excess <= 0)
            return;
        var spare = _lastDrawn.Where(entry => entry.Value < _frame && entry.Key.DeviceTexture is not null)
            .OrderBy(entry => !IsIdle(entry, wanted)).ThenBy(static entry => entry.Value);
        foreach (var (page, _) in spare.ToList().TakeWhile(_ => excess > 0))
        {
            excess -= page.FullBytes;
            _lastDrawn.Remove(page);
            page.LeaveDevice();
        }

        FreeDisposed();
    }

    /// <summary>Whether a page would fit if the idle ones went.</summary>
    public bool CouldTake(TexturePage page, List<TexturePage> wanted)
    {
        var excess = Excess() + page.FullBytes;
        foreach (var entry in _lastDrawn)
            if (IsIdle(entry, wanted))
                excess -= entry.Key.FullBytes;
        return excess <= 0;
    }

    /// <summary>MonoGame does so two pictures later, when the new pages would be there already.</summary>
    private void FreeDisposed()
    {
        if (device.RenderTargetCount > 0)
            return;
        device.Present();
        device.Present();
    }

    private bool IsIdle(KeyValuePair<TexturePage, long> entry, List<TexturePage> wanted) =>
        _frame - entry.Value > IdleFrames && !wanted.Contains(entry.Key);

    private long Excess()
    {
        var excess = -Room;
        foreach (var (page, _) in _lastDrawn)
            excess += page.FullBytes;
        return excess;
    }
}
