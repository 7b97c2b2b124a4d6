using System.Runtime.InteropServices;
using System.Text;
using Tolvan.Engine;

namespace Tolvan.Desktop;

/// <summary>
/// Lets a second start reach the game that has the folder: it leaves a file there, where nobody but this user writes,
/// and whoever runs takes it.
/// </summary>
internal sealed class Doorbell(string folder)
{
    private const int MostBytes = 2000;
    private const int AnyProcess = -1;
    private const int Pause = 50;

    private readonly string _path = Path.Combine(folder, "second.start");

    /// <summary>A slow machine that is still starting answers late.</summary>
    public TimeSpan Patience { get; init; } = TimeSpan.FromSeconds(10);

    /// <param name="isNobodyThere">Asked again and again: the game may just be ending.</param>
    /// <returns>False when nobody answers.</returns>
    public bool Ring(ReadOnlySpan<string> arguments, Func<bool> isNobodyThere)
    {
        if (OperatingSystem.IsWindows())
            _ = LetComeForward(AnyProcess);
        try
        {
            if (!IsTaken(isNobodyThere)) // what another start has just left
                return false;
            AtomicFile.Write(_path, Encoding.UTF8.GetBytes(string.Join('\n', arguments)), isPrivate: true);
            return IsTaken(isNobodyThere);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The running game can't be reached: {exception.Message}");
        }

        return false;
    }

    /// <summary>The arguments of a start since the last call; null when there was none.</summary>
    public string[]? Answer()
    {
        if (!File.Exists(_path))
            return null;
        try
        {
            var text = new byte[MostBytes];
            int length;
            using (var file = File.OpenRead(_path))
                length = file.ReadAtLeast(text, MostBytes, throwOnEndOfStream: false);
            File.Delete(_path);
            return length < MostBytes ? Encoding.UTF8.GetString(text, 0, length).Split('\n') : [];
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return null; // still being written, or looked at by somebody else
        }
    }

    /// <summary>Forgets a start that nobody has answered.</summary>
    public void Silence() => BusyFile.TryDelete(_path);

    private bool IsTaken(Func<bool> isNobodyThere)
    {
        var begun = Environment.TickCount64;
        for (; File.Exists(_path); Thread.Sleep(Pause))
            if (Environment.TickCount64 - begun > Patience.TotalMilliseconds || isNobodyThere())
            {
                Silence();
                return false;
            }
        return true;
    }

    /// <summary>Windows grants that only to the program that the player has just used.</summary>
    [DllImport("user32", EntryPoint = "AllowSetForegroundWindow")]
    private static extern int LetComeForward(int process);
}
