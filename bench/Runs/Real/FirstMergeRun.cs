namespace Tolvan.Bench.Runs;

/// <summary>A new player merges, closes the window, starts again, and finds the merge.</summary>
internal static class FirstMergeRun
{
    public static bool Run(Options options) => VirtualScreen.Play(screen =>
    {
        var first = new RealProgram(screen, screen.Folder);
        var move = new RealPlayer(first, new Random(options.Seed)).MergeFirst();
        var left = first.Look();
        var made = left.Things[move.To.Tile];
        first.Quit();

        var second = new RealProgram(screen, screen.Folder);
        var found = second.Until(static view => view.IsInCamp);
        Patience.Demand(second.Loaded == first.Saves.LastOrDefault(), "What was saved is not loaded.");
        Patience.Demand(
            found.Things.GetValueOrDefault(move.To.Tile) == made && !found.Things.ContainsKey(move.From.Tile),
            "The merge is gone after the second start.");
        second.Quit();
        Console.WriteLine($"The merge made {made} on {move.To.Tile}, and it is there after a new start.");
    });
}
