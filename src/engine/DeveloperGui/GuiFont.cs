namespace Tolvan.Engine;

/// <summary>The letters of the GUI. Without built content there is text, but it is not seen.</summary>
public static class GuiFont
{
    public static Font Load()
    {
        var path = Path.Combine(Host.Setup.Folders.Data, "developer");
        return (File.Exists(path) ? Host.Bundles.Load(path)?.Find<Font>("gui") : null) ?? Unseen();
    }

    private static Font Unseen()
    {
        var page = new TexturePage("", 1, 1, static () => [0, 0, 0, 0]);
        var glyph = new Glyph(page, 5, default, default);
        var letters = Enumerable.Range(' ', '~' - ' ' + 1).ToDictionary(code => (char)code, _ => glyph);
        letters['\u25a1'] = glyph;
        return new Font("unseen", [new FontCut(10, 10, 2, 12, [new FontLayer(letters)])]);
    }
}
