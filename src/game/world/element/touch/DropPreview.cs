/*
 * Keeps the marks on the map in step with the place the dragged element is held over. Show works
 * out afresh who would merge and who is in the way, and redraws only when the place or one of
 * these lists has changed. Hide takes back what the remembered lists had marked, so the fields
 * must always match what is on screen.
 */
using OrvoGame.Config;

namespace OrvoGame.World.Element;

/// <summary>Shows what a drop would do: who steps aside, who is in the way, who is drawn into a merge.</summary>
internal sealed class DropPreview(ElementLayer layer, ElementMainEntity dragged)
{
    private List<ElementMainEntity> _avoidList = [];
    private WorldLocation? _location;

    /// <summary>Those that would merge with the dragged one; none when they are too few.</summary>
    public List<ElementMainEntity> MergeList { get; private set; } = [];

    public void Show(WorldLocation location)
    {
        var canMove = layer.ElementCanMoveTo(dragged, location);
        var mergeList = canMove ? layer.MergeController.GetMergeList(dragged, location.Position) : [];
        // The dragged one counts too: two others make 2 + 1 = 3 and stay, a single one makes 2 and
        // is dropped.
        if (mergeList.Count + 1 < MergeYield.SmallestGroup)
            mergeList.Clear();
        // A merge needs room for its result, a plain move only for the element itself.
        var taken = mergeList.Count == 0 ? location : new WorldLocation(location.Position, SizeOfResult);
        var avoidList = layer.Matcher.WithLocation(taken, dragged);
        if (location == _location && avoidList.SequenceEqual(_avoidList) && mergeList.SequenceEqual(MergeList))
            return;

        // Must run before the fields are replaced, because it clears the marks by the old lists.
        Hide();
        (_location, _avoidList, MergeList) = (location, avoidList, mergeList);
        // IsFree reads the new MergeList, so this follows the assignment.
        if (IsFree(taken))
            dragged.Actor.Frame(taken.Size);
        foreach (var element in avoidList)
        {
            // Steps aside only if the drop is possible and it can be moved itself.
            if (canMove && element.IsState(ElementState.Moved))
                element.Actor.Avoid(true);
            if (IsTwin(element) || !element.IsState(ElementState.Moved))
                element.Actor.Highlight(true, false);
        }

        foreach (var element in mergeList)
            element.Actor.Magnetic(true, location.Position, true);
    }

    public void Hide()
    {
        dragged.Actor.Frame(dragged.Location.Size);
        foreach (var element in _avoidList)
        {
            element.Actor.Avoid(false);
            element.Actor.Highlight(false, false);
        }

        foreach (var element in MergeList)
            element.Actor.Magnetic(false);
        (_location, _avoidList, MergeList) = (null, [], []);
    }

    /// <summary>A merge may give something larger than what goes into it.</summary>
    private Vector2Int SizeOfResult =>
        dragged.Cfg.Merge?.Items.Select(static item => ConfigManager.Element[item.ID]?.Size).FirstOrDefault()
        ?? dragged.Location.Size;

    /// <summary>
    /// An occupied tile counts as free if its element can move away or goes into the merge.
    /// </summary>
    private bool IsFree(WorldLocation taken) => taken.ForeachFalse(tile => layer.GetMainElement(tile) is { } element
        ? element.IsState(ElementState.Moved) || MergeList.Contains(element)
        : layer.IsUsablePosition(tile));

    private bool IsTwin(ElementMainEntity element) =>
        element.ElementID == dragged.ElementID && dragged.IsState(ElementState.Merge);
}
