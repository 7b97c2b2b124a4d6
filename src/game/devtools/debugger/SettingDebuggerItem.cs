/*
 * Edits the static size and scale of the overlay and the game's time scale. No value is stored
 * here: each draw reads the current ones, passes them through DrawNumber or DrawChoices and writes
 * the results back, so a change takes effect at once.
 */
namespace OrvoFramework.Extend.Debug;

/// <summary>The overlay's own size and scale, the speed of the game, and its restart.</summary>
public sealed class SettingDebuggerItem : ScrollableDebuggerDrawItem
{
    private const float SmallestSide = 100;

    private static readonly GuiStyle ChoiceTitle = new() { MinWidth = 74 };
    private static readonly float[] Scales = [0.5f, 1, 1.5f, 2, 2.5f, 3];
    private static readonly float[] TimeScales = [0.25f, 0.5f, 1, 2, 5, 10];

    protected override void OnDrawScrollable()
    {
        using var section = Section("Window Settings");
        using (Gui.Row())
        {
            Gui.Label("Position:", width: 60);
            Gui.Label("Drag window caption to move position.");
        }

        DrawFrameSize();
        DrawFrameScale();
        DrawTimeScale();
        if (Gui.Button("Reset Layout", height: 30))
            Debugger.ResetLayout();
        if (Gui.Button("Restart Game", height: 30))
            OrvoManager.Restart();
    }

    private static void DrawFrameSize()
    {
        var (screen, bounds) = (Host.Screen, Debugger.NormalBounds);
        // In landscape the limits are 630 wide and 350 high, in portrait the reverse. On a square
        // screen neither comparison holds, and both limits are 630.
        var widest = screen.Width < screen.Height ? Debugger.ShortSide : Debugger.LongSide;
        var highest = screen.Width > screen.Height ? Debugger.ShortSide : Debugger.LongSide;
        Debugger.NormalBounds = bounds with
        {
            Width = DrawNumber("Width:", bounds.Width, SmallestSide, widest, step: 1),
            Height = DrawNumber("Height:", bounds.Height, SmallestSide, highest, step: 1),
        };
    }

    private static void DrawFrameScale()
    {
        Debugger.Scale = DrawNumber("Scale:", Debugger.Scale, 0.5f, 4, step: 0.01f);
        // Starts from what the slider row has just set, so a pressed choice wins over it.
        Debugger.Scale = DrawChoices("Scale:", Debugger.Scale, Scales);
    }

    private static void DrawTimeScale() =>
        OrvoManager.TimeScale = DrawChoices("TimeScale:", OrvoManager.TimeScale, TimeScales);

    private static float DrawNumber(string title, float value, float min, float max, float step)
    {
        using var row = Gui.Row();
        Gui.Label(title, width: 60);
        // The calls stand in the order of the controls on the row: minus, slider, plus. The plus
        // step thus comes after the slider, and Clamp has to catch it: a scale of 4 stays at 4.
        var next = value - (Gui.RepeatButton("-", width: 30) ? step : 0);
        next = Gui.Slider(next, min, max);
        next = Math.Clamp(next + (Gui.RepeatButton("+", width: 30) ? step : 0), min, max);
        // Hands back the very same value unless it really moved. Debugger.OnGui takes changed
        // bounds for an edit and then ignores the window's own result, so mere rounding could cost
        // it a drag.
        return Scalar.IsNear(next, value) ? value : next;
    }

    private static float DrawChoices(string title, float value, float[] choices)
    {
        using var row = Gui.Row();
        Gui.Label(title, ChoiceTitle, height: 60);
        // Without a press the value goes back as it came. The captions read "0.25x" or "1.0x".
        foreach (var choice in choices)
            if (Gui.Button(InfoRow.Text(choice, "{0:0.0#}x"), height: 60))
                value = choice;
        return value;
    }
}
