/*
 * Walks through the debug overlay by tapping the texts it shows.
 */
namespace Tolvan.Shots;

[WithTools]
public sealed class OverlayShots : GameShots
{
    public void DebugOverlay()
    {
        Snap("collapsed");
        // Only the start of this text is matched, since the rest carries a changing figure.
        Click(Host.Gui.Texts.First(text => text.StartsWith("<b>Fps:")));
        Log.Warning("Something odd has happened.");
        // The overlay gets a frame to show the warning before Click looks for it.
        Player.Step();
        Click("<color=Yellow>Something odd has happened.</color>");
        Snap("log");
        Click("Info", "Other");
        Snap("info");
        Click("Setting");
        Snap("setting");
        Click("Profiler", "Memory", "All", "Take Sample for Object");
    }

    private void Click(params string[] texts)
    {
        foreach (var text in texts)
            Player.Tap(Host.Gui.Find(text)!.Value);
    }
}
