namespace OrvoGame.World.Element;

public sealed class DragElementEvent(ElementMainEntity master, Vector2Int position) : ElementBaseEvent(master)
{
    /// <summary>The tile that the element's anchor is held over.</summary>
    public Vector2Int Position { get; } = position;
}
