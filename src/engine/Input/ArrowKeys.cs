namespace Tolvan.Engine;

/// <summary>Held down, they move what the wheel would turn in the middle of the screen.</summary>
internal static class ArrowKeys
{
    public static void Tick(Input input)
    {
        var direction = new Vector2(Side(input, Key.Left, Key.Right), Side(input, Key.Down, Key.Up));
        if (direction == Vector2.Zero || !input.IsEnabled || Host.Gui.IsTyping)
            return;
        PointerPath.Send<IArrows, Vector2>(
            PointerPath.FindTurnedInMiddle(), Vector2.Normalize(direction),
            static (target, way) => target.OnArrows(way));
    }

    private static int Side(Input input, Key less, Key more) =>
        (input.IsDown(more) ? 1 : 0) - (input.IsDown(less) ? 1 : 0);
}
