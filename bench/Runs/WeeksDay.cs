using Tolvan.Engine;
using Tolvan.Play;

namespace Tolvan.Bench.Runs;

/// <summary>One evening of a regular player.</summary>
/// <param name="Unmet">Chains and families that never turned up.</param>
/// <param name="Objects">In the scene, with the camp on the screen.</param>
/// <param name="Heap">Megabytes after a full collection, with the camp on the screen.</param>
/// <param name="HeapAfterQuit">The same when the game has quit: what all its starts have left behind.</param>
/// <param name="Misled">What <see cref="Signposts"/> found.</param>
internal sealed record WeeksDay(
    int Number, double Minutes, Standing Standing, string[] Unmet, int Objects, double Heap, double HeapAfterQuit,
    List<string> Misled)
{
    public const string Header =
        "day min light areas land stars levels finds built workers  coins   wood gems gifts objects heap MB quit MB";

    /// <summary>Leaves the game quit.</summary>
    public static WeeksDay Live(int number, TestPlayer player, Regular regular)
    {
        var start = player.PlayedSeconds;
        regular.LiveDay();
        var (standing, unmet) = (Standing.Now(), Standing.Unmet().ToArray());
        var (objects, heap) = (Host.Scene.Top.Sum(Count), Megabytes());
        player.Quit();
        return new WeeksDay(
            number, (player.PlayedSeconds - start) / 60, standing, unmet, objects, heap, Megabytes(),
            Signposts.FindFaultsInCopy(player));
    }

    public override string ToString() =>
        $"{Number,3} {Minutes,3:0} {Standing.Light,5} {Standing.Areas,5} {Standing.Land,4} {Standing.Stars,5} "
        + $"{Standing.Levels,6} {Standing.Finds,5} {Standing.Buildings,5} {Standing.Workers,7} {Standing.Coins,6} "
        + $"{Standing.Wood,6} {Standing.Gems,4} {Standing.Gifts,5} {Objects,7} {Heap,7:0.0} {HeapAfterQuit,7:0.0}";

    private static int Count(SceneObject item) =>
        1 + Enumerable.Range(0, item.ChildCount).Select(item.Child).Sum(Count);

    private static double Megabytes() => GC.GetTotalMemory(forceFullCollection: true) / 1048576.0;
}
