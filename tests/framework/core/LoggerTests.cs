/*
 * Checks which lines the logger passes on, in what form, and that its switch mutes output without
 * hiding failures from listeners.
 */
using OrvoFramework.Core.Log;

namespace OrvoFramework.Tests.Core;

public sealed class LoggerTests : FrameworkTest, IDisposable
{
    private readonly LogLines _lines = [];

    /// <summary>
    /// The switch is static, so it is turned on again even when a test fails halfway.
    /// </summary>
    public void Dispose()
    {
        OLogger.Enabled = true;
        _lines.Dispose();
    }

    [Fact]
    public void LinesCarryTheirLevelAndGoToItsChannel()
    {
        OLogger.OInfo("started {0} of {1}", 1, 2);
        // Without arguments the text is not treated as a format, so braces are harmless here.
        OLogger.OWarning("{as it is}");
        OLogger.OError(null);
        OLogger.OFatal("nowhere");
        Assert.Equal(["Log: [Info] started 1 of 2", "Warning: [Warning] {as it is}", "Error: [Error] "], _lines);
    }

    [Fact]
    public void TheSwitchSilencesTheEngineTooButHidesNoFailure()
    {
        var failures = new List<string>();
        void Note(string message, Exception? exception) => failures.Add(message);
        Log.Failed += Note;
        OLogger.Enabled = false;
        OLogger.OError("framework");
        Log.Error("engine");
        Log.Warning("no failure");
        // The guard reports the exception it catches as a failure too; the warning before it
        // raises none.
        Guard.Run(static () => throw new OrvoException("caught"));
        Log.Failed -= Note;
        Assert.Empty(_lines);
        Assert.Equal(["framework", "engine", "caught"], failures);

        OLogger.Enabled = true;
        Log.Error("heard");
        Assert.Equal(["Error: heard"], _lines);
    }
}
