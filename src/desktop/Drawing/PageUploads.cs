using Microsoft.Xna.Framework.Graphics;
using Tolvan.Engine;

namespace Tolvan.Desktop;

/// <summary>Brings pages to the card: this frame's at once and side by side, expected ones bit by bit.</summary>
internal sealed class PageUploads(GraphicsDevice device, PageShelf shelf) : IDisposable
{
    private readonly Queue<TexturePage> _needed = [];
    private readonly List<PageUpload> _underWay = [];
    private List<TexturePage> _expected = [];
    private PageUpload? _ahead;

    public void Expect(IEnumerable<TexturePage> pages) => _expected = [.. pages];

    /// <summary>Before anything is drawn: MonoGame waits for all drawing at every upload.</summary>
    public void Prepare(DrawMesh mesh)
    {
        shelf.BeginFrame();
        foreach (ref readonly var run in mesh.Runs)
        {
            shelf.Note(run.Page);
            if (IsMissing(run.Page) && !_needed.Contains(run.Page))
                _needed.Enqueue(run.Page);
        }

        if (_needed.Count > 0)
            FetchNeeded();
        else
            WorkAhead();
    }

    public void Dispose() => _ahead?.Dispose();

    private static bool IsMissing(TexturePage page) => page is { DeviceTexture: null, IsDestroyed: false };

    private void FetchNeeded()
    {
        while (_needed.Count + _underWay.Count > 0)
        {
            while (_underWay.Count < PageStrips.PagesAtOnce && _needed.TryDequeue(out var page))
                _underWay.Add(_ahead is { IsOver: false } && _ahead.Page == page ? _ahead : Begin(page));
            var hasMoved = false;
            foreach (var upload in _underWay)
                hasMoved |= upload.Advance();
            _underWay.RemoveAll(static upload => upload.IsOver);
            if (!hasMoved)
                Task.WaitAny([.. _underWay.Select(static upload => upload.WhenReady())]);
        }
    }

    private void WorkAhead()
    {
        if (_ahead is { IsOver: false })
        {
            for (var strips = 0; strips <= PageStrips.StripsAhead && !_ahead.IsOver && _ahead.Advance();)
                strips++;
            return;
        }

        _ahead?.Dispose();
        _expected.RemoveAll(static page => page.IsDestroyed);
        _ahead = NextExpected() is { } page ? Begin(page) : null;
    }

    private TexturePage? NextExpected()
    {
        foreach (var page in _expected)
            if (IsMissing(page) && shelf.CouldTake(page, _expected))
                return page;
        return null;
    }

    private PageUpload Begin(TexturePage page)
    {
        shelf.Note(page);
        shelf.MakeRoom(_expected);
        return new PageUpload(device, page);
    }
}
