/*
 * Makes sure that the pages a mesh draws with are on the card before drawing starts. Prepare notes
 * each run's page on the shelf, queues those without a texture and returns only when all of them
 * are uploaded. A few uploads run at once, so one page can be read while another is being put on
 * the card.
 */
using Microsoft.Xna.Framework.Graphics;
using Tolvan.Engine;

namespace Tolvan.Desktop;

/// <summary>Brings the pages of a frame to the card, side by side.</summary>
internal sealed class PageUploads(GraphicsDevice device, PageShelf shelf, bool takesBlocks)
{
    private readonly Queue<TexturePage> _needed = [];
    private readonly List<PageUpload> _underWay = [];

    /// <summary>Before anything is drawn: MonoGame waits for all drawing at every upload.</summary>
    public void Prepare(DrawMesh mesh)
    {
        shelf.BeginFrame();
        foreach (ref readonly var run in mesh.Runs)
        {
            shelf.Note(run.Page);
            // Several runs can share a page, which must be uploaded only once.
            if (run.Page is { DeviceTexture: null, IsDestroyed: false } && !_needed.Contains(run.Page))
                _needed.Enqueue(run.Page);
        }

        if (_needed.Count == 0)
            return;
        shelf.MakeRoom();
        while (_needed.Count + _underWay.Count > 0)
        {
            while (_underWay.Count < PageStrips.PagesAtOnce && _needed.TryDequeue(out var page))
                _underWay.Add(new PageUpload(device, page, takesBlocks));
            var hasMoved = false;
            foreach (var upload in _underWay)
                hasMoved |= upload.Advance();
            _underWay.RemoveAll(static upload => upload.IsDone);
            // Sleeps only after a round in which no upload had anything ready, instead of
            // spinning.
            if (!hasMoved)
                Task.WaitAny([.. _underWay.Select(static upload => upload.WhenReady())]);
        }
    }
}
