using OrvoFramework.Game;

namespace OrvoGame.World;

/// <summary>On a window that hangs on the map: taps are the window's, but a drag pulls the map.</summary>
internal sealed class MapGrip : Component, IDragBegin, IDrag, IDragEnd
{
    private static TouchSystem Touches => TouchSystem.Instance;

    public void OnBeginDrag(PointerEvent pointer) => Pass(pointer, Touches.OnPointerDown);

    public void OnDrag(PointerEvent pointer) => Pass(pointer, Touches.OnDrag);

    public void OnEndDrag(PointerEvent pointer) => Pass(pointer, Touches.OnPointerUp);

    private static void Pass(PointerEvent pointer, Action<TouchData> step)
    {
        if (Touches.Map is { } map)
            step(new TouchData(map, new EventSystemData(pointer)));
    }
}
