using System.Runtime.InteropServices;

namespace Tolvan.Engine;

/// <summary>
/// The shown items as vertices, four to a quad, in drawing order. They lie in the space of the world or of a
/// moving frame and are carried to the screen run by run, so a moving camera changes none of them.
/// </summary>
public sealed class DrawMesh
{
    private readonly List<DrawItem> _stale = [];
    private readonly DrawPlan _plan = new();
    private readonly QuadWriter _writer = new();
    private readonly QuadBuffer _patch = new();
    private QuadBuffer _quads = new();
    private QuadBuffer _old = new();
    private bool _isKept;

    public Vertex[] Vertices => _quads.Vertices;

    public int VertexCount => 4 * _quads.Count;

    /// <summary>Three to a triangle, in the order of the runs.</summary>
    public uint[] Indices => _plan.Indices;

    public int IndexCount => _plan.IndexCount;

    /// <summary>Another number means other vertices and indices.</summary>
    public int Version { get; private set; }

    public ReadOnlySpan<DrawRun> Runs => CollectionsMarshal.AsSpan(_plan.Runs);

    internal void NoteChange(DrawItem item)
    {
        if (item.Mesh.IsStale)
            return;
        item.Mesh.IsStale = true;
        if (_isKept)
            _stale.Add(item);
    }

    /// <summary>Nobody looks: changes are not collected until the next update.</summary>
    internal void Rest()
    {
        _isKept = false;
        _stale.Clear();
    }

    internal void Update(DrawOrder order)
    {
        if (_isKept && !order.HasChanged && _stale.Count == 0)
            return;
        if (!_isKept || order.HasChanged || !Patch())
            Rebuild(order.Items);
        _plan.Make(_quads);
        Version++;
        _isKept = true;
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
        foreach (ref var run in CollectionsMarshal.AsSpan(_plan.Runs))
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

    /// <summary>Rewrites the changed items in place; false when one of them needs more room.</summary>
    private bool Patch()
    {
        foreach (var item in _stale)
        {
            if (!item.Order.IsShown)
                continue;
            _patch.Clear();
            _writer.Write(item, _patch);
            if (_patch.Count > item.Mesh.Room)
                return false;
            _quads.Replace(item.Mesh.Start, item.Mesh.Room, _patch);
        }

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
            {
                _writer.Write(item, _quads);
                var count = _quads.Count - start;
                item.Mesh.Room = RoomFor(item, count);
                _quads.AddEmpty(item.Mesh.Room - count);
            }
            else
                _quads.Append(_old, item.Mesh.Start, item.Mesh.Room);

            item.Mesh.Start = start;
            item.Mesh.IsStale = false;
        }
    }

    /// <summary>What scrolls through a mask or has grown before will do so again.</summary>
    private static int RoomFor(DrawItem item, int count)
    {
        if (count > item.Mesh.Room && item.Mesh.Room > 0)
            return count + count / 2;
        return Math.Max(count, item.IsMasked ? item.Geometry.Count : item.Mesh.Room);
    }
}

/// <summary>Triangles that a device can draw at once.</summary>
public record struct DrawRun(TexturePage Page, SceneObject? Frame, int FirstIndex, int IndexCount)
{
    /// <summary>From the vertices' space to the screen, whose corners are (-1, -1) and (1, 1).</summary>
    public Matrix3x2 ToScreen { get; internal set; }
}

internal struct MeshSlot
{
    public int Start;
    public int Room;
    public bool IsStale;
}
