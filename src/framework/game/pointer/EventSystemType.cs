namespace OrvoFramework.Game;

public enum EventSystemType : byte
{
    Click = 0,
    Down = 1,
    Up = 2,
    Enter = 3,
    Exit = 4,
    Drag = 5,
    BeginDrag = 6,
    EndDrag = 7,
    Cancel = 8,

    /// <summary>A click of an object that is squashed while pressed.</summary>
    ClickAnim = 9,

    /// <summary>A click of an object that bounces after the tap.</summary>
    ClickTap = 10,
}
