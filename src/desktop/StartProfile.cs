using System.Runtime.Loader;
using Tolvan.Engine;

namespace Tolvan.Desktop;

/// <summary>Lets another processor compile the code that the last run needed, ahead of this one.</summary>
public static class StartProfile
{
    private const string FileName = "start.profile";

    /// <summary>The runtime writes the file anew at the end; a damaged one can so spoil one start at most.</summary>
    public static void Use(string folder)
    {
        AssemblyLoadContext.Default.SetProfileOptimizationRoot(folder);
        AssemblyLoadContext.Default.StartProfileOptimization(FileName);
        BusyFile.TryDelete(Path.Combine(folder, FileName));
    }
}
