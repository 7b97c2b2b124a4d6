/*
 * Brings a paged list to rest on one page after a drag or a call to SetTargetIndex. Both give the
 * snap a target, and OnLateFrame then moves the content toward it frame by frame until the snap
 * arrives and drops the target. While the view is inactive, dragged or without a target, the base
 * class handles the frame instead.
 */
namespace OrvoFramework.Extend;

/// <summary>A list of whole pages, one of them in view.</summary>
public class OrvoVerticalPageView : OrvoVerticalLoopView
{
    private readonly PageSnap _snap;

    public OrvoVerticalPageView()
    {
        _snap = new PageSnap(this);
        Inertia = false;
    }

    /// <summary>Told the page that the view shows or has come to.</summary>
    public event Action<int> OnPageIndexChanged
    {
        add => _snap.Changed += value;
        remove => _snap.Changed -= value;
    }

    public void SetTargetIndex(int index) => _snap.GoTo(index);

    public int GetCurrentIndex() => _currentIndex;

    public override void OnEndDrag(PointerEvent pointer)
    {
        base.OnEndDrag(pointer);
        // With a pitch of 400, content at 1040 is 2.6 pages along, so page 3 is chosen, or the
        // last page if there are fewer.
        _snap.Choose(ContentPosition.Y / Pitch, ContentPosition.Y - DragStart.Y);
    }

    /// <summary>Only drags turn pages.</summary>
    public override void OnWheel(WheelEvent wheel)
    {
    }

    public override void OnLateFrame()
    {
        if (!IsActive() || IsDragging || !_snap.IsOn)
        {
            base.OnLateFrame();
            return;
        }

        var position = ContentPosition;
        position.Y = _snap.Advance(position.Y, InternalCalculatePositionWithIndex(_snap.Target).Y);
        SetContentAnchoredPosition(position);
    }

    protected override void FillItemList()
    {
        base.FillItemList();
        _snap.Announce(_currentIndex);
    }
}
