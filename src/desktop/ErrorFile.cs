using System.Runtime.InteropServices;
using System.Text.RegularExpressions;
using System.Threading.Channels;
using Tolvan.Engine;
using Channel = System.Threading.Channels.Channel;

namespace Tolvan.Desktop;

/// <summary>
/// Keeps what goes wrong at a player's, where the log is off: each error once, a few a minute, written beside the game.
/// </summary>
internal sealed partial class ErrorFile : IDisposable
{
    private const int Minute = 60_000;
    private const int MostPerMinute = 5;
    private const int LongestText = 4000;
    private const long MostBytes = 256 * 1024;
    private const int TimeToFinish = 2000;

    private static readonly string Home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);

    private readonly Channel<Failure> _failures = Channel.CreateBounded<Failure>(100);
    private readonly Task _writing;

    public ErrorFile(string folder)
    {
        Place = Path.Combine(folder, "errors.log");
        _writing = Task.Run(WriteAll);
        Log.Failed += Note;
        AppDomain.CurrentDomain.UnhandledException += OnUnhandled;
    }

    public string Place { get; }

    /// <summary>What ends the program is written however much went wrong before.</summary>
    public void NoteLast(Exception? exception) =>
        SpinWait.SpinUntil(() => Note("", exception, isLast: true), TimeToFinish);

    /// <summary>What was noted is in the file then.</summary>
    public void Dispose()
    {
        AppDomain.CurrentDomain.UnhandledException -= OnUnhandled;
        Log.Failed -= Note;
        _failures.Writer.TryComplete();
        _writing.Wait(TimeToFinish);
    }

    /// <summary>Folders are often named after people, and addresses can hold what logs in.</summary>
    private static string WithoutPlaces(string text) =>
        Places().Replace(Home.Length > 1 ? text.Replace(Home, "") : text, "");

    [GeneratedRegex("""://[^\s'"]+|(?<!\w)([A-Za-z]:)?[\\/]([^\\/:*?"'<>|\r\n]+[\\/])+""")]
    private static partial Regex Places();

    private void Note(string message, Exception? exception) => Note(message, exception, isLast: false);

    /// <returns>False when there is no room, as after very many at once.</returns>
    private bool Note(string message, Exception? exception, bool isLast) =>
        _failures.Writer.TryWrite(new Failure(DateTime.UtcNow, Host.Input.LastPressed, message, exception, isLast));

    private void OnUnhandled(object sender, UnhandledExceptionEventArgs end)
    {
        NoteLast(end.ExceptionObject as Exception);
        Dispose();
    }

    private async Task WriteAll()
    {
        var known = new HashSet<int>();
        var (begun, count, unwritten) = (0L, 0, "");
        await foreach (var failure in _failures.Reader.ReadAllAsync())
        {
            if (Environment.TickCount64 - begun >= Minute)
                (begun, count) = (Environment.TickCount64, 0);
            if (count >= MostPerMinute && !failure.IsLast)
                continue;
            var text = WithoutPlaces(failure.Exception?.ToString() ?? failure.Message);
            text = text[..Math.Min(text.Length, LongestText)];
            if (!known.Add(text.GetHashCode()))
                continue;
            count++;
            var head = $"{failure.Time:u} {AppInfo.Name} {AppInfo.Version}, {RuntimeInformation.OSDescription}";
            Write($"{head}, last pressed: {failure.Pressed}\n{text}\n\n");
        }

        Write("");

        // A full disk or a locked folder also keeps out what tells of it.
        void Write(string text)
        {
            unwritten += text;
            if (unwritten.Length > MostBytes
                || (unwritten.Length > 0 && RollingFile.Append(Place, unwritten, MostBytes)))
                unwritten = "";
        }
    }

    private readonly record struct Failure(
        DateTime Time, string Pressed, string Message, Exception? Exception, bool IsLast);
}
