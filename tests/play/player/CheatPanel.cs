using OrvoGame;

namespace Tolvan.Play;

/// <summary>Works the cheat panel by pointer and keys. Rows go by their English titles, whichever it shows.</summary>
public sealed class CheatPanel(TestPlayer player)
{
    public const string Opener = "<b>L</b>";

    /// <summary>Opens the panel, fills in the row's fields, presses its button and closes the panel again.</summary>
    public void Use(string row, params object[] values)
    {
        Open();
        var title = Reach(row);
        for (var field = 0; field < values.Length; field++)
            Write(title, field, $"{values[field]}");
        Click(title, Find(row) switch
        {
            InputHacker2Entity => 3,
            InputHacker1Entity or InputStringHacker1Entity => 2,
            InputStringHackerEntityList => 1,
            _ => 0,
        });
        if (Host.Gui.Find("X") is not null)
            Click("X");
        player.Step();

        void Write(string label, int field, string text)
        {
            Click(label, Find(row) is InputStringHackerEntityList ? 2 : field + 1);
            Host.Input.OnKey(Key.Control, isDown: true);
            player.Type(Key.X);
            Host.Input.OnKey(Key.Control, isDown: false);
            Host.Input.OnText(text);
            player.Step();
        }
    }

    public void Open()
    {
        player.WaitUntil(static () => Host.Gui.Find(Opener) is not null);
        Click(Opener);
    }

    /// <summary>Turns the wheel until the row is well in view; answers with the title that it shows.</summary>
    public string Reach(string row)
    {
        var title = Find(row).Title;
        player.Wheel(Hands.ScreenMiddle, 1000);
        for (var turns = 0; turns < 20 && !(Host.Gui.Find(title)?.Y > Host.Screen.Height / 4f); turns++)
            player.Wheel(Hands.ScreenMiddle, -6);
        return title;
    }

    /// <param name="next">So many controls after the one with the text.</param>
    public void Click(string text, int next = 0)
    {
        var place = Host.Gui.Find(text, next) ?? throw new PlayException($"The cheat panel doesn't show {text}.");
        player.Press(place);
        player.Release(place);
    }

    private static IHackerEntity Find(string row) => HackerRows.Create(Host.Gui.HasLetters)[
        HackerRows.Create(static _ => false).FindIndex(entity => entity.Title == row)];
}
