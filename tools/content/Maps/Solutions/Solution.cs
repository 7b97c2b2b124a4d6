namespace Tolvan.Content.Maps;

/// <summary>How a player wins a level with some of its stars (1 to 3). Whatever it leaves open goes by habit.</summary>
public sealed record Solution(int[] Stars, IReadOnlyList<Step> Steps, Place Place)
{
    /// <summary>Those of a map of this source tree. The game itself doesn't know them.</summary>
    public static IReadOnlyList<Solution> Of(int world)
    {
        var report = new Report();
        var map = new MapSource(MapSource.FileOf(ContentFolder.Find(), world), report).Read(world);
        return map?.Solutions ?? throw new InvalidDataException(string.Join('\n', report.Errors));
    }
}
