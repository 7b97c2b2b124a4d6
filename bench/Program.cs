using Tolvan.Bench.Framework;

switch (args.FirstOrDefault())
{
    case "kernel":
        KernelBench.Run();
        break;
    default:
        Console.WriteLine("bench kernel");
        break;
}
