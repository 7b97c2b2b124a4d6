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
        var avoidList = layer.Matcher.WithLocation(location, dragged);
        var mergeList = canMove ? layer.MergeController.GetMergeList(dragged, location.Position) : [];
        if (mergeList.Count + 1 < MergeYield.SmallestGroup)
            mergeList.Clear();
        if (location == _location && avoidList.SequenceEqual(_avoidList) && mergeList.SequenceEqual(MergeList))
            return;

        Hide();
        (_location, _avoidList, MergeList) = (location, avoidList, mergeList);
        foreach (var element in avoidList)
        {
            if (canMove)
                element.Actor.Avoid(true);
            if (IsTwin(element) || !element.IsState(ElementState.Moved))
                element.Actor.Highlight(true, false);
        }

        foreach (var element in mergeList)
            element.Actor.Magnetic(true, location.Position, true);
    }

    public void Hide()
    {
        foreach (var element in _avoidList)
        {
            element.Actor.Avoid(false);
            element.Actor.Highlight(false, false);
        }

        foreach (var element in MergeList)
            element.Actor.Magnetic(false);
        (_location, _avoidList, MergeList) = (null, [], []);
    }

    private bool IsTwin(ElementMainEntity element) =>
        element.ElementID == dragged.ElementID && dragged.IsState(ElementState.Merge);
}
