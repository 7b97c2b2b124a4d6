namespace OrvoGame.World.Element;

/// <summary>Lets all that would merge with the held or chosen one shine, however far away.</summary>
internal sealed class TwinMarks(ElementLayer layer, ElementMainEntity chosen)
{
    private readonly HashSet<ElementMainEntity> _marked = [];

    /// <summary>Also those that sleep, or have come since.</summary>
    public void Show()
    {
        if (!chosen.IsState(ElementState.Merge))
            return;
        foreach (var element in layer.Matcher.WithTypeID(chosen.TypeID, getLocked: true))
            if (element != chosen && element.IsState(ElementState.Merge) && _marked.Add(element))
                element.Actor.MarkAsTwin(true);
    }

    public void Hide()
    {
        foreach (var element in _marked)
            element.Actor.MarkAsTwin(false);
        _marked.Clear();
    }
}
