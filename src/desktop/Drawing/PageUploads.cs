using Microsoft.Xna.Framework.Graphics;
using Tolvan.Engine;

namespace Tolvan.Desktop;

/// <summary>Brings pages to the card: this frame's at once and side by side, later ones a strip a frame.</summary>
internal sealed class PageUploads(GraphicsDevice device) : IDisposable
{
    private readonly Queue<TexturePage> _expected = [];
    private readonly List<PageUpload> _needed = [];
    private PageUpload? _ahead;

    public void Expect(TexturePage page) => _expected.Enqueue(page);

    /// <summary>Before anything is drawn: MonoGame waits for all drawing at every upload.</summary>
    public void Prepare(DrawMesh mesh)
    {
        foreach (ref readonly var run in mesh.Runs)
            if (IsMissing(run.Page))
                Need(run.Page);
        if (_needed.Count == 0)
            WorkAhead();
        while (_needed.Count > 0)
        {
            var hasMoved = false;
            foreach (var upload in _needed)
                hasMoved |= upload.Advance();
            _needed.RemoveAll(static upload => !IsMissing(upload.Page));
            if (!hasMoved)
                Task.WaitAny([.. _needed.Select(static upload => upload.WhenReady())]);
        }
    }

    public void Dispose() => _ahead?.Dispose();

    private static bool IsMissing(TexturePage page) => page is { DeviceTexture: null, IsDestroyed: false };

    private void Need(TexturePage page)
    {
        if (_needed.Exists(upload => upload.Page == page))
            return;
        _needed.Add(_ahead?.Page == page ? _ahead : new PageUpload(device, page));
    }

    private void WorkAhead()
    {
        if (_ahead is not null && IsMissing(_ahead.Page))
        {
            _ahead.Advance();
            return;
        }

        _ahead?.Dispose();
        _ahead = _expected.TryDequeue(out var page) && IsMissing(page) ? new PageUpload(device, page) : null;
    }
}
