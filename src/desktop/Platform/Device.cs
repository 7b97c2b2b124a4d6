using System.ComponentModel;
using System.Diagnostics;
using System.Net.NetworkInformation;
using System.Runtime.InteropServices;
using Tolvan.Engine;

namespace Tolvan.Desktop;

internal sealed class Device(GameWindow window) : IDevice
{
    private const string MacNotice = "display notification (item 2 of argv) with title (item 1 of argv)";

    public bool IsOnline => NetworkInterface.GetIsNetworkAvailable();

    public string Clipboard
    {
        get
        {
            var text = Sdl.GetClipboardText();
            try
            {
                return Marshal.PtrToStringUTF8(text) ?? "";
            }
            finally
            {
                Sdl.Free(text);
            }
        }
        set => _ = Sdl.SetClipboardText(value);
    }

    /// <summary>Why the game has to stop.</summary>
    public string? Failure { get; private set; }

    public bool Open(Uri address) =>
        OperatingSystem.IsWindows() ? Start(new ProcessStartInfo(address.AbsoluteUri) { UseShellExecute = true })
        : Start(OperatingSystem.IsMacOS() ? "open" : "xdg-open", address.AbsoluteUri);

    /// <summary>Where no program shows the words, as on Windows, the window calls from the task bar.</summary>
    public void ShowNotice(string title, string text)
    {
        var isShown = OperatingSystem.IsMacOS()
            ? Start("osascript", "-e", "on run argv", "-e", MacNotice, "-e", "end run", title, text)
            : OperatingSystem.IsLinux() && Start("notify-send", $"--app-name={AppInfo.Name}", "--", title, text);
        if (!isShown)
            window.Flash();
    }

    /// <summary>When the game has ended: an open box would keep a new start from the folder.</summary>
    public void ShowFailure(string message) => Failure ??= message;

    /// <summary>Only from PATH: a bare name would first be looked for in the current folder.</summary>
    private static bool Start(string program, params string[] arguments) =>
        (Environment.GetEnvironmentVariable("PATH") ?? "").Split(Path.PathSeparator)
            .Where(Path.IsPathFullyQualified).Select(folder => Path.Combine(folder, program))
            .FirstOrDefault(File.Exists) is { } path && Start(new ProcessStartInfo(path, arguments));

    private static bool Start(ProcessStartInfo program)
    {
        try
        {
            using var process = Process.Start(program);
            return true;
        }
        catch (Win32Exception exception)
        {
            Log.Warning($"{program.FileName} could not be started: {exception.Message}");
            return false;
        }
    }
}
