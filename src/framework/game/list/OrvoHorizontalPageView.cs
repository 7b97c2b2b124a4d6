/*
 * Adds page turning to the horizontal list: the end of a drag lets PageSnap choose a page, and
 * OnLateFrame then moves the content towards it until the snap is off.
 */
namespace OrvoFramework.Extend;

/// <summary>A list of whole pages, one of them in view.</summary>
public class OrvoHorizontalPageView : OrvoHorizontalLoopView
{
    private readonly PageSnap _snap;

    public OrvoHorizontalPageView()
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
        // The first argument is the page position with its fraction: at pitch 300 without offset,
        // X of -450 gives 1.5, halfway from page 1 to 2.
        _snap.Choose(-(ContentPosition.X + ItemOffset) / Pitch, ContentPosition.X - DragStart.X);
    }

    /// <summary>Only drags turn pages.</summary>
    public override void OnWheel(WheelEvent wheel)
    {
    }

    public override void OnLateFrame()
    {
        // While the snap is on, the base is skipped, and with it the check for a resized view.
        if (!IsActive() || IsDragging || !_snap.IsOn)
        {
            base.OnLateFrame();
            return;
        }

        var position = ContentPosition;
        position.X = _snap.Advance(position.X, InternalCalculatePositionWithIndex(_snap.Target).X);
        SetContentAnchoredPosition(position);
    }

    protected override void FillItemList()
    {
        base.FillItemList();
        _snap.Announce(_currentIndex);
    }
}
