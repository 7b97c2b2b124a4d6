using OrvoFramework.Core.Log;

namespace OrvoFramework.Tests.Core;

public sealed class LoggerTests : FrameworkTest, IDisposable
{
    private readonly LogLines _lines = [];

    public void Dispose()
    {
        OLogger.Enabled = true;
        _lines.Dispose();
    }

    [Fact]
    public void Lines_carry_their_level_and_go_to_its_channel()
    {
        OLogger.OInfo("started {0} of {1}", 1, 2);
        OLogger.OWarning("{as it is}");
        OLogger.OError(null);
        OLogger.OFatal("nowhere");
        Assert.Equal(["Log: [Info] started 1 of 2", "Warning: [Warning] {as it is}", "Error: [Error] "], _lines);
    }

    [Fact]
    public void The_switch_silences_the_engine_too()
    {
        OLogger.Enabled = false;
        OLogger.OError("unheard");
        Log.Error("unheard");
        Assert.Empty(_lines);

        OLogger.Enabled = true;
        Log.Error("heard");
        Assert.Equal(["Error: heard"], _lines);
    }
}
