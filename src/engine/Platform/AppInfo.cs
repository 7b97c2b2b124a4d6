namespace Tolvan.Engine;

public static class AppInfo
{
    public const string Name = "Tolvan";
    public const string Company = "Orvo";
    public const string PackageId = "com.orvo.tolvan";

    private static readonly Version Built = typeof(AppInfo).Assembly.GetName().Version!;

    /// <summary>Three plain numbers.</summary>
    public static string Version { get; } = Built.ToString(3);

    /// <summary>Grows with the version.</summary>
    public static long VersionCode { get; } = Built.Major * 1_000_000L + Built.Minor * 1_000 + Built.Build;

    /// <summary>The kind of system that it runs on.</summary>
    public static string Platform { get; } =
        OperatingSystem.IsWindows() ? "Windows" : OperatingSystem.IsMacOS() ? "macOS" : "Linux";
}
