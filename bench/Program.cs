/*
 * Chooses by the arguments what to run, and returns 0 only if it succeeded. A named long run comes
 * first, then the modes in which a bench or run starts this program again for a fresh process, and
 * last the benches, whose figures are judged together at the end.
 */
using Tolvan.Bench;
using Tolvan.Bench.Framework;
using Tolvan.Bench.Runs;

// The order here is the order in which they run when none is named.
var benches = new OrderedDictionary<string, Action>
{
    ["kernel"] = KernelBench.Run,
    ["motion"] = MotionBench.Run,
    ["animation"] = AnimationBench.Run,
    ["camp"] = CampBench.Run,
    ["levels"] = LevelBench.Run,
    ["windows"] = MomentBench.RunWindows,
    ["moments"] = MomentBench.RunPlay,
    ["memory"] = MemoryBench.Run,
};

// Comes before the matching below, because those patterns want an exact number of arguments.
args = WindowSize.Take(args);

// The long runs take minutes, and only start when they are named. Each tells whether all held.
var runs = new OrderedDictionary<string, Func<Options, bool>>
{
    ["rough"] = RoughRun.Run,
    ["weeks"] = WeeksRun.Run,
    ["isles"] = IslesRun.Run,
    ["pupils"] = PupilsRun.Run,
    ["sounds"] = SoundRun.Run,
    ["merge"] = FirstMergeRun.Run,
    ["published"] = PublishedRun.Run,
    ["windows-build"] = WindowsRun.Run,
    ["kills"] = KillRun.Run,
    ["desktop"] = DesktopRun.Run,
    ["fulldisk"] = FullDiskRun.Run,
};

// What follows the name goes to the run as its options.
if (args is [var first, .. var options] && runs.TryGetValue(first, out var run))
    return run(new Options(options)) ? 0 : 1;
if (args is [ColdStart.Argument, var folder])
    return ColdStart.Play(folder);
if (args is [IslesRun.Argument, var level, var isleSeed, var goes, var players])
    return IslesRun.Play(int.Parse(level), int.Parse(isleSeed), int.Parse(goes), players);
if (args is [PupilsRun.Argument, var seed, var count])
    return PupilsRun.Play(int.Parse(seed), int.Parse(count));
// Measures in full: "moment shop" builds a kept camp and starts processes with
// MomentBench.Argument, which the next case answers.
if (args is ["moment", var named])
    return MomentBench.RunOne(named);
if (args is [MomentBench.Argument, var moment, var keptForMoment])
    return MomentBench.Play(moment, keptForMoment);
if (args is [MemoryBench.Argument, var keptForTour])
    return MemoryBench.Play(keptForTour);
if (args is [DaysBench.Argument])
    return DaysBench.Play();
// True for no arguments too, so an empty command line goes on to all the benches.
if (!args.All(benches.ContainsKey))
{
    Console.WriteLine($"Measures all of these, or the named ones: {string.Join(' ', benches.Keys)}");
    Console.WriteLine("Measures one of the windows or moments: moment NAME");
    Console.WriteLine("In a wide window: --size 1920x1080");
    Console.WriteLine($"Plays one of these, with --seed N: {string.Join(' ', runs.Keys)}");
    return 1;
}

foreach (var name in args.Length > 0 ? args : [.. benches.Keys])
{
    benches[name]();
    Console.WriteLine();
}

return Figures.Conclude();
