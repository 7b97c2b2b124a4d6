/*
 * Keeps the shown items sorted by mending the list instead of sorting it anew. Showing, hiding and
 * noting a change only set flags or queue an arrival; Mend alone changes the list, sweeping out
 * hidden and misplaced items and then merging the arrivals in. So the list is in order only after
 * Mend, and a change to what Compare reads of a listed item must first be reported through
 * NoteChange.
 */
using System.Runtime.InteropServices;

namespace Tolvan.Engine;

/// <summary>
/// What is shown, in drawing order: sorting order, then depth, then tree order. Only what came or moved is sorted.
/// </summary>
internal sealed class DrawOrder
{
    private static readonly Comparison<DrawItem> Comparison = Compare;

    private readonly List<DrawItem> _items = [];
    private readonly List<DrawItem> _arriving = [];
    private bool _needsSweep;

    public List<DrawItem> Items => _items;

    /// <summary>Whether items came, went or changed places since this was last reset.</summary>
    public bool HasChanged { get; set; }

    /// <summary>Smaller keys are drawn first.</summary>
    public static ulong KeyOf(int order, float depth)
    {
        // Adding 0 turns -0 into +0, so both give one key. The flips make the bits rise with
        // depth, and the last inversion puts greater depths first: depth 1 ends as 0x407FFFFF and
        // depth 2 as 0x3FFFFFFF, so 2 is drawn before 1.
        var bits = BitConverter.SingleToUInt32Bits(depth + 0f);
        var rising = (bits & 0x80000000) != 0 ? ~bits : bits | 0x80000000;
        // Flipping the sign bit keeps the order of signed numbers: -1 becomes 0x7FFFFFFF, below 0
        // at 0x80000000.
        return (ulong)((uint)order ^ 0x80000000) << 32 | ~rising;
    }

    public static int Compare(DrawItem a, DrawItem b)
    {
        if (a.Key != b.Key)
            return a.Key < b.Key ? -1 : 1;
        if (a == b)
            return 0;
        if (a.Canvas != b.Canvas)
        {
            // A canvas counts by the place of its own object; an item without one counts by its
            // drawable's.
            var ownerA = a.Canvas?.Object ?? a.Drawable.Object;
            var ownerB = b.Canvas?.Object ?? b.Drawable.Object;
            if (ownerA != ownerB)
                return ownerA.CompareInTree(ownerB);
            return a.Canvas is null ? 1 : -1;
        }

        var objectA = a.Drawable.Object;
        return objectA == b.Drawable.Object
            ? objectA.IndexOf(a.Drawable).CompareTo(objectA.IndexOf(b.Drawable))
            : objectA.CompareInTree(b.Drawable.Object);
    }

    public void Show(DrawItem item)
    {
        if (item.Order.IsShown)
            return;
        item.Order.IsShown = true;
        // Hidden but not yet swept, it still holds its old place, which may be wrong by now.
        if (item.Order.IsListed)
            NoteChange(item);
        else if (!item.Order.IsArriving)
        {
            item.Order.IsArriving = true;
            _arriving.Add(item);
        }
    }

    public void Hide(DrawItem item)
    {
        if (!item.Order.IsShown)
            return;
        item.Order.IsShown = false;
        // An arriving item needs no sweep, since TakeIn drops what is hidden by then.
        _needsSweep |= item.Order.IsListed;
    }

    /// <summary>Its order, depth or place in the tree may be another.</summary>
    public void NoteChange(DrawItem item)
    {
        item.Order.IsInDoubt = true;
        _needsSweep = true;
    }

    public void Mend()
    {
        // The sweep goes first because it adds misplaced items to the arrivals.
        if (_needsSweep)
            Sweep();
        if (_arriving.Count > 0)
            TakeIn();
    }

    /// <summary>Drops what has gone, and sets aside what no longer fits between its neighbours.</summary>
    private void Sweep()
    {
        _needsSweep = false;
        var items = CollectionsMarshal.AsSpan(_items);
        var kept = 0;
        var nextSure = 0;
        for (var i = 0; i < items.Length; i++)
        {
            var item = items[i];
            if (!item.Order.IsShown)
            {
                item.Order.IsListed = false;
                continue;
            }

            if (item.Order.IsInDoubt)
            {
                // Finds the next item whose place is certain; it only moves forward, so the sweep
                // stays linear. With keys 1, 9, 3 and only 9 in doubt, 9 is compared with 3 and
                // set aside.
                nextSure = Math.Max(nextSure, i + 1);
                while (nextSure < items.Length && items[nextSure].Order is { IsInDoubt: true } or { IsShown: false })
                    nextSure++;
                item.Order.IsInDoubt = false;
                if ((kept > 0 && Compare(items[kept - 1], item) > 0)
                    || (nextSure < items.Length && Compare(item, items[nextSure]) > 0))
                {
                    item.Order.IsListed = false;
                    item.Order.IsArriving = true;
                    _arriving.Add(item);
                    continue;
                }
            }

            items[kept++] = item;
        }

        if (kept == items.Length)
            return;
        _items.RemoveRange(kept, items.Length - kept);
        HasChanged = true;
    }

    private void TakeIn()
    {
        var count = 0;
        var arriving = CollectionsMarshal.AsSpan(_arriving);
        foreach (var item in arriving)
        {
            item.Order.IsArriving = false;
            item.Order.IsInDoubt = false;
            item.Order.IsListed = item.Order.IsShown;
            if (item.Order.IsShown)
                arriving[count++] = item;
        }

        arriving = arriving[..count];
        arriving.Sort(Comparison);
        var old = _items.Count - 1;
        CollectionsMarshal.SetCount(_items, _items.Count + count);
        var items = CollectionsMarshal.AsSpan(_items);
        // Merges from the back, so no old item is overwritten before it has moved. Old 1, 4, 6 and
        // arriving 3, 5 place 6, 5, 4, 3 and stop; 1 already lies right.
        for (var (to, next) = (items.Length - 1, count - 1); next >= 0; to--)
            items[to] = old >= 0 && Compare(items[old], arriving[next]) > 0 ? items[old--] : arriving[next--];
        _arriving.Clear();
        HasChanged |= count > 0;
    }
}

internal struct OrderState
{
    public bool IsShown;
    /// <summary>
    /// Stays set on a hidden item until the next sweep.
    /// </summary>
    public bool IsListed;
    public bool IsArriving;
    public bool IsInDoubt;
}
