namespace Tolvan.Play.Tests;

/// <summary>An open, empty camp, with tiles counted from the middle of the view.</summary>
public abstract class LawnTest : PlayTest
{
    private readonly Vector2Int _middle;

    protected LawnTest() => _middle = Stage.Lawn(Player);

    protected Vector2Int At(int x, int y) => _middle + new Vector2Int(x, y);
}
