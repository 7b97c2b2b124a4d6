/*
 * Runs its callback within the same Draw call in which the button reports a press.
 */
namespace OrvoGame;

public sealed class ButtonHackerEntity(string title, Action callback) : IHackerEntity
{
    public string Title => title;

    public void Draw(Gui gui, HackerStyles styles)
    {
        if (gui.Button(title, styles.Button))
            callback();
    }
}
