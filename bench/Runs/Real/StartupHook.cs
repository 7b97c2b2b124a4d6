using System.Runtime.Loader;
using Tolvan.Bench.Runs;

/// <summary>The runtime calls this by its name, in the process that <see cref="RealProgram"/> starts.</summary>
internal static class StartupHook
{
    public static void Initialize()
    {
        var bench = Path.GetDirectoryName(typeof(StartupHook).Assembly.Location)!;
        AssemblyLoadContext.Default.Resolving += (context, name) =>
            Path.Combine(bench, name.Name + ".dll") is var file && File.Exists(file)
                ? context.LoadFromAssemblyPath(file)
                : null;
        Onlooker.Start();
    }
}
