using Tolvan.Bench;
using Tolvan.Bench.Framework;

var benches = new OrderedDictionary<string, Action>
{
    ["kernel"] = KernelBench.Run,
    ["frame"] = FrameBench.Run,
    ["animation"] = AnimationBench.Run,
    ["demo"] = DemoBench.Run,
    ["camp"] = CampBench.Run,
    ["levels"] = LevelBench.Run,
    ["windows"] = WindowBench.Run,
};
if (args is [ColdStart.Argument, var folder])
    return ColdStart.Play(folder);
if (args is [WindowBench.Argument, var window])
    return WindowBench.Play(window);
if (!args.All(benches.ContainsKey))
{
    Console.WriteLine($"Measures all of these, or the named ones: {string.Join(' ', benches.Keys)}");
    return 1;
}

foreach (var name in args.Length > 0 ? args : [.. benches.Keys])
{
    benches[name]();
    Console.WriteLine();
}

return 0;
