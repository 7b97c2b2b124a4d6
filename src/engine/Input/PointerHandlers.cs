namespace Tolvan.Engine;

/// <summary>Down, Up and Click go together to the nearest object with a handler for any of them.</summary>
public interface IPointerDown
{
    void OnPointerDown(PointerEvent pointer);
}

public interface IPointerUp
{
    void OnPointerUp(PointerEvent pointer);
}

/// <summary>After the Up, when the pointer is still over the pressed object.</summary>
public interface IPointerClick
{
    void OnPointerClick(PointerEvent pointer);
}

public interface IPointerEnter
{
    void OnPointerEnter(PointerEvent pointer);
}

public interface IPointerExit
{
    void OnPointerExit(PointerEvent pointer);
}

/// <summary>
/// A press that may become a drag, told at once to the object that would get it: a coasting list stops.
/// </summary>
public interface IDragHold
{
    void OnDragHold(PointerEvent pointer);
}

/// <summary>The drag kinds go together to the nearest object with a handler for one of them.</summary>
public interface IDragBegin
{
    void OnBeginDrag(PointerEvent pointer);
}

/// <summary>At most once per pointer and frame, and only after movement.</summary>
public interface IDrag
{
    void OnDrag(PointerEvent pointer);
}

public interface IDragEnd
{
    void OnEndDrag(PointerEvent pointer);
}

/// <summary>Escape, told to the nearest one around what was pressed last.</summary>
public interface ICancel
{
    void OnCancel();
}

public interface IWheel
{
    void OnWheel(WheelEvent wheel);
}

/// <summary>On what answers the wheel too: that in the middle of the screen gets the arrow keys.</summary>
public interface IArrows
{
    /// <param name="direction">Where the view is to go; of length 1. Told in each frame while a key is down.</param>
    void OnArrows(Vector2 direction);
}
