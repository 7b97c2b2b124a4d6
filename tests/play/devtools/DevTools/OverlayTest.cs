namespace Tolvan.Play.Tests;

/// <summary>A game with the developer tools, whose controls are known by their words.</summary>
public abstract class OverlayTest() : PlayTest(new TestPlayer(hasTools: true))
{
    protected static List<string> Texts => [.. Host.Gui.Texts];

    protected static Vector2 At(string text, int next = 0) =>
        Host.Gui.Find(text, next) ?? throw new PlayException($"{text} isn't seen.");

    protected static string ValueOf(string title) => Texts.SkipWhile(text => text != title).ElementAt(1);

    protected static string Starting(string start) => Texts.First(text => text.StartsWith(start));

    /// <summary>Opens or collapses the overlay, and goes on through these tabs.</summary>
    protected void ClickFps(params string[] tabs) => Click([Starting("<b>Fps:"), .. tabs]);

    protected void Click(params string[] texts)
    {
        foreach (var text in texts)
            Player.Tap(At(text));
    }
}
