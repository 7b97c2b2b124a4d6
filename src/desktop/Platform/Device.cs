using System.ComponentModel;
using System.Diagnostics;
using System.Net.NetworkInformation;
using System.Runtime.InteropServices;
using Tolvan.Engine;

namespace Tolvan.Desktop;

internal sealed class Device : IDevice
{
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

    public bool Open(Uri address) =>
        OperatingSystem.IsWindows() ? Start(new ProcessStartInfo(address.AbsoluteUri) { UseShellExecute = true })
        : Start(OperatingSystem.IsMacOS() ? "open" : "xdg-open", address.AbsoluteUri);

    /// <summary>Windows has no program for it, so nothing is shown there.</summary>
    public void ShowNotice(string title, string text)
    {
        if (OperatingSystem.IsLinux())
            Start("notify-send", $"--app-name={AppInfo.Name}", "--", title, text);
        else if (OperatingSystem.IsMacOS())
            Start("osascript", "-e", "on run argv", "-e", "display notification (item 2 of argv) with title (item 1 of argv)", "-e", "end run", title, text);
    }

    public void ShowFailure(string message) => StartFailure.Show(message);

    private static bool Start(string program, params string[] arguments) => Start(new ProcessStartInfo(program, arguments));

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
