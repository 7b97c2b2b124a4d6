/*
 * Draws a small tool window on each OnGui call and hands its inputs straight to the engine.
 * Folded, Draw stops after the toggle; unfolded, it also sets the clock and the muting and offers
 * three buttons. The fields keep the user's choices between calls.
 */
using OrvoFramework;
using OrvoFramework.Game;

namespace Tolvan.Demo;

/// <summary>The developers' window over it all: counts, time, sound, and the window's own ways. F10 hides it.</summary>
public sealed class DemoTools(DemoGame game) : Component, IGuiHook
{
    private Rect _area = new(282, 14, 190, 40);
    private bool _isOpen;
    private bool _isMusicOff;
    private bool _isSoundOff;

    public void OnGui()
    {
        // The screen counts as 480 wide at any resolution, so the first area, from 282 to 472,
        // leaves 8 free at the right.
        Host.Gui.Scale = Host.Screen.Width / 480f;
        _area = Host.Gui.Window(0, _area, "<b>Demo</b>", Draw);
    }

    private void Draw()
    {
        var gui = Host.Gui;
        gui.DragWindow(new Rect(0, 0, 1000, 25));
        _isOpen = gui.Toggle(_isOpen, "Tools");
        if (!_isOpen)
            return;
        gui.Label($"{Host.Drawing.Items.Count} drawn, {Host.Sound.Sounding.Count} sounds");
        gui.Label($"time x {Host.Clock.Scale:0.0}");
        // At 0 whatever counts in Clock.Delta, such as a Walker, stands still, while MapView uses
        // UnscaledDelta and can still be moved.
        Host.Clock.Scale = gui.Slider(Host.Clock.Scale, 0, 4);
        _isMusicOff = gui.Toggle(_isMusicOff, "No music");
        _isSoundOff = gui.Toggle(_isSoundOff, "No sounds");
        AudioManager.MuteAllMusic(_isMusicOff);
        AudioManager.MuteAllSound(_isSoundOff);
        using (gui.Row())
        {
            if (gui.Button("Restart"))
                OrvoManager.Restart();
            if (gui.Button("Hide"))
                Host.Screen.Window.Minimise();
            if (gui.Button("Quit"))
                Host.Screen.Window.Close();
        }

        gui.Label(game.Diary.Lines[^1]);
    }
}
