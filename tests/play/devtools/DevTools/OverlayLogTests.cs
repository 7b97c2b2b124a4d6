using System.Runtime.ExceptionServices;
using OrvoFramework.Extend.Debug;

namespace Tolvan.Play.Tests;

public sealed class OverlayLogTests : OverlayTest
{
    private const string Failure = "<color=Red>failure</color>";

    public OverlayLogTests() => ClickFps("<b>Clear</b>");

    [Fact]
    public void FiltersHideAllButExceptionsAndGoOnCounting()
    {
        Log.Info("plain");
        Log.Warning("odd");
        Fail();
        Player.ExpectError("thrown");
        Log.Exception(ExceptionDispatchInfo.SetCurrentStackTrace(new InvalidOperationException("thrown")));
        Player.Step(2);
        Click(Failure);
        Assert.Contains("Copy", Texts);

        Click(Starting("Info("), Starting("Warning("), "Error(1)");
        Assert.Equal(["<color=Red>thrown</color>"], Texts.Where(text => text.StartsWith("<color")));
        Click("Error(1)");
        Assert.Contains(Failure, Texts);
        Assert.DoesNotContain("Copy", Texts);
    }

    [Fact]
    public void ALineIsCopiedWithThePlaceItCameFrom()
    {
        Fail();
        Player.Step();
        Click(Failure, "Copy");
        Assert.StartsWith("failure" + Environment.NewLine, Player.Device.Clipboard);
        Assert.Contains(nameof(ALineIsCopiedWithThePlaceItCameFrom), Player.Device.Clipboard);
        Click(Failure);
        Assert.DoesNotContain("Copy", Texts);
    }

    [Fact]
    public void AFloodKeepsTheErrorsAndShowsItsEndWhileLocked()
    {
        Fail();
        for (var i = 0; i < 2 * LogDebuggerItem.MostLogs; i++)
            Log.Info("plain");
        Log.Warning("last");
        Player.Step(2);
        Assert.Contains($"Info({LogDebuggerItem.MostLogs - 2})", Texts);
        var last = At("<color=Yellow>last</color>");
        Player.Wheel(last, 10_000);
        Assert.Null(Host.Gui.Find(Failure));
        Click("Lock");
        Player.Wheel(last, 10_000);
        Assert.NotNull(Host.Gui.Find(Failure));
    }

    private void Fail()
    {
        Player.ExpectError("failure");
        Log.Error("failure");
    }
}
