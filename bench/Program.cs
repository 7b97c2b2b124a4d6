using Tolvan.Bench;
using Tolvan.Bench.Framework;

switch (args.FirstOrDefault())
{
    case "kernel":
        KernelBench.Run();
        return 0;
    case "frame":
        FrameBench.Run();
        return 0;
    case "animation":
        AnimationBench.Run();
        return 0;
    case "demo":
        DemoBench.Run();
        return 0;
    default:
        Console.WriteLine("bench kernel | frame | animation | demo");
        return 1;
}
