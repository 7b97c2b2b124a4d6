/*
 * Joins a position with the look of a line there, white and 0.01 wide by default.
 */
namespace OrvoFramework.Extend;

public readonly record struct LineCallerPoint(Vector2 Position, Color Color, float Width = 0.01f)
{
    public LineCallerPoint(Vector2 position)
        : this(position, Color.White)
    {
    }

    internal LineEnd End => new(Color, Width);
}
