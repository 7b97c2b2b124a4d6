using Tolvan.Content.Tables;

namespace Tolvan.Content.Lint.Rules;

internal static class World
{
    public const int Camp = 6;

    private const int PaidAreas = 3;

    /// <summary>The areas of the camp: the start, one per step of dragon power, and the paid ones.</summary>
    public static int CampAreas(TableSet tables) => 1 + tables["exp"].Rows.Count + PaidAreas;

    public static bool IsWorker(int id) => id is > 1000 and < 9999;
}
