namespace OrvoFramework.Extend.Debug;

/// <summary>The pages that tell of machine and program; each is a table in a file of its own.</summary>
public static partial class DebuggerInfo
{
    private const string Megabytes = "{0} MB";

    private static IHardware Hardware => Host.Setup.Hardware;
}
