/*
 * Plays the island event while the network, the host's answers or the moment of leaving work
 * against it, and checks what is shown and which score counts. The constructor brings each test to
 * the same start: calendar loaded, two days gone, reward dialog closed. Tests then spoil requests
 * through the Troubles and Impostor hooks of the loopback host and watch the widgets. Host and
 * player have separate clocks, which PassDays moves together.
 */
using OrvoGame;
using OrvoGame.Helper;
using OrvoGame.Player;

namespace Tolvan.Play.Tests;

/// <summary>An event on a host that is far away.</summary>
public sealed class RoughActivityTests : IDisposable
{
    private const int Day = 86400;
    private const string Entry = "NavigationUI/Activity";

    /// <summary>
    /// The field initialiser runs before the constructor body, so the host exists before the player
    /// is made; Dispose takes them down in the opposite order.
    /// </summary>
    private readonly Loopback _host = new();
    private readonly TestPlayer _player;

    public RoughActivityTests()
    {
        _player = new TestPlayer();
        Loopback.WaitUntil(_player, static () => PlayerManager.ActivitySys.Calendar.ActivityDataList is not null);
        PassDays(2);
        _player.Tap("ActivityRewardUI/Dialog/CloseButton");
    }

    public void Dispose()
    {
        _player.Dispose();
        _host.Dispose();
    }

    [Fact]
    public void WithoutANetworkTheIslandIsShutAndIsLeft()
    {
        _player.Tap(Entry);
        _player.Wait(1);
        Assert.True(Widgets.IsShown("MessageBoxUI") && WorldHelper.IsCampWorld());
        _player.Type(Key.Escape);

        GoToIsland();
        _player.Device.IsOnline = false;
        _player.FrameSeconds = 0.1f;
        _player.WaitUntil(static () => Widgets.IsShown("MessageBoxUI") && WorldHelper.IsCampWorld(), 301);
    }

    [Fact]
    public void ABoardThatFailsSaysSoAndTheScoreIsSentAgain()
    {
        GoToIsland();
        Stage.World.AddPoint(77_000, null);
        _host.Troubles = static _ => Trouble.Nonsense;
        _player.Tap("ActivityMainUI/Content/Rank/Rank");
        Loopback.WaitUntil(_player, static () => Widgets.IsShown("ActivityLeaderBoardUI/Dialog/Status/Failed"));
        _player.Tap("ActivityLeaderBoardUI/Dialog/CloseButton");

        // The score was added just once, so finding 77 000 on the reopened board shows that the
        // failed round did not lose it.
        _host.Troubles = static _ => Trouble.None;
        _player.Tap("ActivityMainUI/Content/Rank/Rank");
        Loopback.WaitUntil(_player, static () => Widgets.IsShown("ActivityRankItem"));
        Assert.Contains(Widgets.Shown(), static item => item.Get<Label>()?.Text == "77 000");
    }

    [Fact]
    public void AnAnswerThatComesAfterTheCampWasLeftShowsNothing()
    {
        using var asked = new ManualResetEventSlim();
        using var mayAnswer = new ManualResetEventSlim();
        // Null leaves a request to the host itself. The bonus request blocks here until mayAnswer
        // is set, so the camp can be left while its answer is still pending.
        _host.Impostor = request =>
        {
            if (!Loopback.Is(request, "/bonus"))
                return null;
            asked.Set();
            mayAnswer.Wait();
            return Loopback.Text("""{"status":{"code":0},"data":{"hasClaimed":false,"userRank":1}}""");
        };
        _player.Clock.Advance(4 * Day);
        Loopback.WaitUntil(_player, () => asked.IsSet);
        Ferry.ToLevelMap();
        _player.WaitUntil(WorldHelper.IsNotWorld);

        mayAnswer.Set();
        // An entry that shows up ends this wait at once and fails the assertion below; otherwise
        // the wait gives up on its 61st look.
        var frames = 0;
        Loopback.WaitUntil(_player, () => Widgets.IsShown(Entry) || ++frames > 60);
        Assert.False(Widgets.IsShown(Entry));
        Ferry.ToCamp();
        Loopback.WaitUntil(_player, static () => Widgets.IsShown(Entry + "/RewardIconImage"));
    }

    [Fact]
    public void TheRankIsThatOfTheLastScoreThoughItsPostFailed()
    {
        GoToIsland();
        Stage.World.AddPoint(77_000, null);
        var posts = 0;
        // Only the first leaderboard request gets the unusable answer; the order of the && keeps
        // other requests out of the count.
        _host.Impostor = request =>
            Loopback.Is(request, "/leaderboard") && Interlocked.Increment(ref posts) == 1 ? Loopback.Text("?") : null;
        _player.Tap("ActivityMainUI/Back");
        Loopback.WaitUntil(_player, () => posts > 0);

        PassDays(4);
        Loopback.WaitUntil(_player, static () => Widgets.IsShown(Entry + "/RewardIconImage"));
        _player.Tap(Entry);
        Assert.EndsWith("rank 1!", Widgets.Text("ActivityRankRewardViewUI/Dialog/ResultText"));
    }

    private void PassDays(int days)
    {
        _host.Clock.Advance(days * Day);
        _player.Clock.Advance(days * Day);
        _player.Wait(11);
    }

    private void GoToIsland()
    {
        _player.Device.IsOnline = true;
        _player.Tap(Entry);
        // ReadyUI must be gone as well, so that callers can act on the island at once.
        _player.WaitUntil(static () => WorldHelper.IsActivityWorld() && !Widgets.IsShown("ReadyUI"));
    }
}
