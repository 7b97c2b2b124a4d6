namespace OrvoGame;

/// <summary>A row of the cheat panel.</summary>
public interface IHackerEntity
{
    string Title { get; }

    void Draw(Gui gui, HackerStyles styles);
}
