/*
 * Fills a MachineInfo with model, processor name, clock rate and memory size. Read picks the way
 * by system: the registry on Windows, sysctl on macOS, text files under /proc and /sys on Linux. A
 * name or rate that isn't found becomes null and doesn't keep the others from being read. Memory
 * comes from SDL in each case.
 */
using System.Globalization;
using System.Runtime.InteropServices;
using System.Runtime.Versioning;
using System.Text;
using Microsoft.Win32;
using Tolvan.Engine;

namespace Tolvan.Desktop;

/// <summary>Each system keeps the names of machine and processor in a place of its own.</summary>
internal static class MachineQuery
{
    public static MachineInfo Read() =>
        OperatingSystem.IsWindows() ? OnWindows() : OperatingSystem.IsMacOS() ? OnMac() : OnLinux();

    [SupportedOSPlatform("windows")]
    private static MachineInfo OnWindows()
    {
        const string Root = @"HKEY_LOCAL_MACHINE\HARDWARE\DESCRIPTION\System\";
        return new MachineInfo(
            Registry.GetValue(Root + "BIOS", "SystemProductName", null) as string,
            Registry.GetValue(Root + @"CentralProcessor\0", "ProcessorNameString", null) as string,
            Registry.GetValue(Root + @"CentralProcessor\0", "~MHz", null) as int?,
            GetMemory());
    }

    private static MachineInfo OnMac()
    {
        return new MachineInfo(Ask("hw.model"), Ask("machdep.cpu.brand_string"), null, GetMemory());

        static string? Ask(string name)
        {
            var text = new byte[256];
            nint size = text.Length;
            // The call sets size to the bytes it wrote, closing zero included, which TrimEnd takes
            // off. An unknown name, or a value longer than the buffer, gives a nonzero result and
            // so null.
            var isKnown = SystemControl(name, text, ref size, 0, 0) == 0;
            return isKnown ? Encoding.UTF8.GetString(text, 0, (int)size).TrimEnd('\0') : null;
        }
    }

    private static MachineInfo OnLinux()
    {
        var processor = LinesOf("/proc/cpuinfo");
        var hasRate = float.TryParse(Ask("cpu MHz"), CultureInfo.InvariantCulture, out var rate);
        var model = LinesOf("/sys/class/dmi/id/product_name").FirstOrDefault();
        return new MachineInfo(model, Ask("model name"), hasRate ? (int)rate : null, GetMemory());

        // The first line that starts with the name counts, cut at its first colon: "cpu MHz :
        // 2400.000" gives "2400.000", and a rate of 2400. Without such a line it is null, which
        // TryParse refuses.
        string? Ask(string name) => Array.Find(processor, line => line.StartsWith(name))?.Split(':', 2)[^1].Trim();
    }

    private static string[] LinesOf(string path)
    {
        try
        {
            return File.ReadAllLines(path);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // Callers then find no line, and the value stays null.
            return [];
        }
    }

    [DllImport(Sdl.Library, EntryPoint = "SDL_GetSystemRAM")]
    private static extern int GetMemory();

    [DllImport("libc", EntryPoint = "sysctlbyname")]
    private static extern int SystemControl(string name, byte[] value, ref nint size, nint newValue, nint newSize);
}
