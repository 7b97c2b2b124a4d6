namespace OrvoGame.World.Element;

/// <summary>What an element of some kind does while it lies on living land.</summary>
public interface IElementHandler
{
    /// <summary>The player gets something for a tap.</summary>
    bool IsUseful { get; }

    /// <summary>The element has just become active.</summary>
    void OnAttach();

    void OnClick();

    void OnDoubleClick();
}
