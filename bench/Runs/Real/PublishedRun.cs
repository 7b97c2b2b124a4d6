/*
 * Publishes the game for three platforms on one virtual screen and checks the resulting folders in
 * turn. The Windows and macOS builds are examined only as files, while the Linux build is also
 * started, run for some frames and closed. A PlayException from any step makes Run return false,
 * and the builds after it are then not looked at.
 */
using System.Text;
using System.Xml.Linq;
using Tolvan.Engine;

namespace Tolvan.Bench.Runs;

/// <summary>What players get: looked into for Windows and macOS, started for Linux.</summary>
internal static class PublishedRun
{
    public static bool Run(Options options) => VirtualScreen.Play(static screen =>
    {
        LookIntoWindows(Publication.Make(screen, "win-x64"));
        LookIntoMac(screen, Publication.Make(screen, "osx-arm64"));
        StartOnLinux(screen, Publication.Make(screen, "linux-x64"));
    });

    private static void LookIntoWindows(string folder)
    {
        LookInto(folder);
        var program = File.ReadAllBytes(Path.Combine(folder, "tolvan.exe"));
        // Version resources hold UTF-16 text, and a value starts on a four-byte boundary. Here 6
        // bytes of header and 24 of key with its terminator make 30, so one more null pads them to
        // 32. "ProductVersion" makes 6 + 30 = 36 and needs no padding, hence its single null.
        Demand("its name", Encoding.Unicode.GetBytes("ProductName\0\0Tolvan"));
        Demand("its version", Encoding.Unicode.GetBytes($"ProductVersion\0{AppInfo.Version}"));
        Demand("its manifest", "Common-Controls"u8);
        // An icon directory in little-endian words: reserved 0, type 1, count 10, then the first
        // entry's width and height. The 16-pixel image must therefore come first.
        Demand("its icon in ten sizes from 16 on", [0, 0, 1, 0, 10, 0, 16, 16]);
        Console.WriteLine("ok: tolvan.exe has its icon, name, version and manifest");

        void Demand(string what, ReadOnlySpan<byte> bytes) =>
            Patience.Demand(program.AsSpan().IndexOf(bytes) >= 0, $"tolvan.exe lacks {what}.");
    }

    private static void LookIntoMac(VirtualScreen screen, string folder)
    {
        var contents = Path.Combine(folder, "Tolvan.app/Contents");
        Patience.Demand(Directory.GetFileSystemEntries(folder).Length == 1, "Something lies beside Tolvan.app.");
        LookInto(Path.Combine(contents, "MacOS"));
        // A plist puts each value right after its key as a sibling. Loading drops the whitespace
        // between them, so NextNode is the value's element; a key that occurs twice would throw.
        var values = XDocument.Load(Path.Combine(contents, "Info.plist")).Descendants("key").ToDictionary(
            static key => key.Value, static key => ((XElement)key.NextNode!).Value);
        Patience.Demand(
            (values["CFBundleIdentifier"], values["CFBundleShortVersionString"]) == (AppInfo.PackageId, AppInfo.Version),
            "Info.plist speaks of another program.");
        var program = Path.Combine(contents, "MacOS", values["CFBundleExecutable"]);
        Patience.Demand(
            screen.Run("stat", "-c", "%A", program).StartsWith("-rwx", StringComparison.Ordinal),
            "macOS may not start the program.");
        var icon = File.ReadAllBytes(Path.Combine(contents, "Resources", $"{values["CFBundleIconFile"]}.icns"));
        Patience.Demand(icon.AsSpan().StartsWith("icns"u8), "The icon is none.");
        Console.WriteLine("ok: Tolvan.app is whole");
    }

    private static void StartOnLinux(VirtualScreen screen, string folder)
    {
        LookInto(folder);
        Patience.Demand(
            File.ReadAllText(Path.Combine(folder, "tolvan.runtimeconfig.json")).Contains("Globalization.Invariant\": true"),
            "Without ICU it wouldn't start.");
        // RealProgram wants a runner before the file, and this build needs none. env replaces
        // itself with the program, so the process id stays the one by which the window is found.
        var program = new RealProgram(screen, "env", Path.Combine(folder, "tolvan"), new()
        {
            ["TOLVAN_FOLDER"] = screen.Folder,
            ["DOTNET_STARTUP_HOOKS"] = typeof(StartupHook).Assembly.Location,
        });
        program.AfterFrames();
        program.Quit();
        Console.WriteLine("ok: the Linux build starts and ends");
    }

    private static void LookInto(string folder)
    {
        foreach (var file in (string[])["content/manifest", "licences/Others.txt"])
            Patience.Demand(File.Exists(Path.Combine(folder, file)), $"{file} is missing.");
    }
}
