namespace Tolvan.Bench.Runs;

/// <summary>A new player merges, closes the window, starts again, and finds the merge.</summary>
internal static class FirstMergeRun
{
    public static bool Run(Options options) => VirtualScreen.Play(
        screen => Play(() => new RealProgram(screen, screen.Folder), options.Seed));

    /// <param name="meanwhile">Done while the first start runs, after its merge.</param>
    public static void Play(Func<RealProgram> start, int seed, Action? meanwhile = null)
    {
        var first = start();
        var move = new RealPlayer(first, new Random(seed)).MergeFirst();
        meanwhile?.Invoke();
        var left = first.Look();
        var made = left.Things[move.To.Tile];
        first.Quit();

        var second = start();
        var found = second.Until(static view => view.IsInCamp);
        Patience.Demand(second.Loaded == first.Saves.LastOrDefault(), "What was saved is not loaded.");
        Patience.Demand(
            found.Things.GetValueOrDefault(move.To.Tile) == made && !found.Things.ContainsKey(move.From.Tile),
            "The merge is gone after the second start.");
        second.Quit();
        Console.WriteLine($"The merge made {made} on {move.To.Tile}, and it is there after a new start.");
    }
}
