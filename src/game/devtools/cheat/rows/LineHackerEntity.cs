/*
 * Draws the title between dashes with equal room above and below; Title gives the decorated text,
 * not the one passed in.
 */
namespace OrvoGame;

/// <summary>The heading of a section.</summary>
public sealed class LineHackerEntity(string title) : IHackerEntity
{
    private const float Room = 10;

    public string Title { get; } = $"---------- {title} ----------";

    public void Draw(Gui gui, HackerStyles styles)
    {
        using var column = gui.Column();
        gui.Space(Room);
        gui.Label(Title, styles.Heading);
        gui.Space(Room);
    }
}
