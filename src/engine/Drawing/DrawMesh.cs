using System.Runtime.InteropServices;

namespace Tolvan.Engine;

/// <summary>
/// The shown items as vertices, four to a quad, in drawing order. They lie in the space of the world or of a
/// moving frame and are carried to the screen run by run, so a moving camera changes none of them.
/// </summary>
public sealed class DrawMesh
{
    private readonly List<DrawItem> _stale = [];
    private readonly List<DrawRun> _runs = [];
    private readonly QuadWriter _writer = new();
    private readonly QuadBuffer _patch = new();
    private QuadBuffer _quads = new();
    private QuadBuffer _old = new();

    public Vertex[] Vertices => _quads.Vertices;

    public int QuadCount => _quads.Count;

    /// <summary>Another number means other vertices.</summary>
    public int Version { get; private set; }

    public ReadOnlySpan<DrawRun> Runs => CollectionsMarshal.AsSpan(_runs);

    internal void NoteChange(DrawItem item)
    {
        if (item.Mesh.IsStale)
            return;
        item.Mesh.IsStale = true;
        _stale.Add(item);
    }

    internal void Update(DrawOrder order)
    {
        if (order.HasChanged || !Patch())
            Rebuild(order.Items);
        order.HasChanged = false;
        foreach (var item in _stale)
            item.Mesh.IsStale = false;
        _stale.Clear();
    }

    /// <summary>Follows the camera and the moving frames.</summary>
    internal void Aim()
    {
        var view = ViewMatrix();
        SceneObject? frame = null;
        var toScreen = view;
        foreach (ref var run in CollectionsMarshal.AsSpan(_runs))
        {
            if (run.Frame != frame)
            {
                frame = run.Frame;
                toScreen = frame is null ? view : frame.WorldMatrix * view;
            }

            run.ToScreen = toScreen;
        }
    }

    private static Matrix3x2 ViewMatrix()
    {
        var view = Host.Camera.Exists() ? Host.Camera.VisibleArea : new Rect(-3.6f, -6.4f, 7.2f, 12.8f);
        return Matrix3x2.CreateTranslation(-view.Center) * Matrix3x2.CreateScale(2 / view.Width, 2 / view.Height);
    }

    /// <summary>Rewrites the changed items in place; false when one of them needs more or less room.</summary>
    private bool Patch()
    {
        var samePages = true;
        foreach (var item in _stale)
        {
            if (!item.Order.IsShown)
                continue;
            _patch.Clear();
            _writer.Write(item, _patch);
            if (_patch.Count != item.Mesh.Count)
                return false;
            samePages &= _quads.Replace(item.Mesh.Start, _patch);
        }

        if (_stale.Count > 0)
            Version++;
        if (!samePages)
            FindRuns();
        return true;
    }

    private void Rebuild(List<DrawItem> items)
    {
        (_quads, _old) = (_old, _quads);
        _quads.Clear();
        foreach (var item in items)
        {
            var start = _quads.Count;
            if (item.Mesh.IsStale)
                _writer.Write(item, _quads);
            else
                _quads.Append(_old, item.Mesh.Start, item.Mesh.Count);
            item.Mesh.Start = start;
            item.Mesh.Count = _quads.Count - start;
        }

        Version++;
        FindRuns();
    }

    private void FindRuns()
    {
        _runs.Clear();
        var sources = _quads.Sources;
        for (int start = 0, end; start < sources.Length; start = end)
        {
            end = start + 1;
            while (end < sources.Length && sources[end] == sources[start])
                end++;
            _runs.Add(new DrawRun(sources[start].Page, sources[start].Frame, start, end - start));
        }
    }
}

/// <summary>Neighbouring quads that a device can draw at once.</summary>
public record struct DrawRun(TexturePage Page, SceneObject? Frame, int FirstQuad, int QuadCount)
{
    /// <summary>From the vertices' space to the screen, whose corners are (-1, -1) and (1, 1).</summary>
    public Matrix3x2 ToScreen { get; internal set; }
}

internal struct MeshSlot
{
    public int Start;
    public int Count;
    public bool IsStale;
}
