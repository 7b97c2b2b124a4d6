/*
 * Draws a window in which a tester sets the group id, and keeps the caller waiting until it is
 * closed. ShowDebugTool puts the component on a new scene object and yields while the window
 * shows; OnGui draws it, and Draw turns the field and the buttons into the text and number held
 * here. The chosen id reaches ABTestManager only with Enter.
 */
using System.Collections;
using System.Globalization;
using NativeAnalytics.Utils;

namespace ABTest;

/// <summary>The tester's window: picks the group id, and tells which ids get which values.</summary>
public sealed class ABTestDebugTool(string? configPath, string country) : Component, IGuiHook
{
    private const string CurrentIdText = "当前ID：";
    private const int WindowId = 17_000;
    private const float Width = 360;
    private const float Height = 640;
    private const float ButtonHeight = 32;

    private Rect _area = new(20, 110, Width - 40, 0);
    private Vector2 _scroll;
    private int _currentId = ABTestManager.GetPlayerId();
    private string _currentIdInput = ABTestManager.GetPlayerId().ToString(CultureInfo.InvariantCulture);
    private string? _calculateText;
    private bool _showing = true;

    /// <summary>Ends when the window is closed.</summary>
    /// <param name="configPath">The default configuration to tabulate, if any.</param>
    public static IEnumerator ShowDebugTool(string? configPath, string? country)
    {
        var tool = new ABTestDebugTool(configPath, country ?? LocalHelper.GetLanguage());
        new SceneObject(nameof(ABTestDebugTool)).Add(tool);
        while (tool._showing)
            yield return null;
    }

    void IGuiHook.OnGui()
    {
        if (!_showing)
            return;
        // Fits a layout of 360 by 640 into the screen by the tighter side: 1080 by 1600 gives
        // ratios of 3 and 2.5, and 2.5 is taken.
        Host.Gui.Scale = Math.Min(Host.Screen.Width / Width, Host.Screen.Height / Height);
        _area = Host.Gui.Window(WindowId, _area, "A/B tests", Draw);
    }

    private void Draw()
    {
        var gui = Host.Gui;
        gui.Label((gui.HasLetters(CurrentIdText) ? CurrentIdText : "Current ID: ") + _currentId);
        // Comes before the buttons, so that a button pressed in the same pass overrides what the
        // field returned.
        UpdateCurrentText(gui.TextField(_currentIdInput, 10, height: ButtonHeight));
        using (gui.Row())
        {
            if (gui.Button("Random", height: ButtonHeight))
                WriteId(Host.Random.Range(0, ABTestDefine.GroupIdMax));
            if (gui.Button("Zero", height: ButtonHeight))
                WriteId(0);
            if (gui.Button("+1", height: ButtonHeight))
                WriteId(_currentId + 1);
            if (gui.Button("Enter", height: ButtonHeight))
                ClickEnter();
        }
        // Null until the table has been made. From then on the text takes the button's place, so
        // the table is made once per window.
        if (_calculateText is not null)
        {
            using (gui.Scroll(ref _scroll, height: 300))
                gui.Label(_calculateText);
        }
        else if (configPath is not null && gui.Button("Values of the ids 0 to 99", height: ButtonHeight))
            _calculateText = ABTestTabulation.Make(configPath, country);
        gui.DragWindow(new Rect(0, 0, _area.Width, 24));
    }

    private void WriteId(int id) => UpdateCurrentText(id.ToString(CultureInfo.InvariantCulture));

    private void UpdateCurrentText(string value)
    {
        // The text is kept even when it is no number, so the field can be emptied while typing.
        // The id then keeps its last valid value: after "12" and "" it is still 12.
        _currentIdInput = value;
        if (int.TryParse(value, CultureInfo.InvariantCulture, out var id))
            _currentId = id;
    }

    private void ClickEnter()
    {
        // Needed after a tabulation as well, which has forced ids of its own, the last of them 99.
        ABTestManager.ForceSetPlayerId(_currentId);
        // Ends the drawing as well as the loop in ShowDebugTool.
        _showing = false;
        Object.Destroy();
    }
}
