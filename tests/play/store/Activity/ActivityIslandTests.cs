/*
 * Lets HabitPlayer play each event island and checks that all gifts are won within 120 minutes of
 * the player's clock and that no mist is left. The condition given to PlayUntil does more than
 * decide when to stop: it also taps away reward windows that pause the world and writes the
 * progress.
 */
using OrvoGame.Player;
using Tolvan.Play.Habits;
using Xunit.Abstractions;

namespace Tolvan.Play.Tests;

public sealed class ActivityIslandTests(ITestOutputHelper output) : OnlineTest
{
    /// <summary>Half an hour on each of the event's four days.</summary>
    private const int Minutes = 120;

    private static readonly string[] WaysOut =
        ["ActivityRewardDialog/Dialog/Button", "ActivityMissionRewardUI/Dialog/ClaimButton"];

    [Theory]
    [InlineData(90001)]
    [InlineData(90002)]
    [InlineData(90003)]
    [InlineData(90004)]
    [InlineData(90005)]
    public void EveryGiftIsWonInTheEventsTimeWithoutGems(int island)
    {
        var row = PlayerManager.ActivitySys.GetActivityCfg(Stage.ActivityOn(island, Player).ID)!;
        Assert.Equal(island, Stage.World.WorldIndex);
        Host.Preferences.Set(PlayerPrefsKey.BundleId, row.SeasonBundleID); // its offer was seen already
        var info = PlayerManager.ActivitySys.Info;
        var start = Player.Clock.Seconds;
        var told = 0;

        new HabitPlayer(Player).PlayUntil(() =>
        {
            // Find gives null when neither button is shown, which ends the loop even if something
            // else still pauses the world.
            while (Stage.World.IsPause() && Array.Find(WaysOut, Widgets.IsShown) is { } button)
            {
                Player.Wait(0.5f);
                Player.Tap(button);
                Player.Wait(0.5f);
            }

            var minutes = (int)(Player.Clock.Seconds - start) / 60;
            // The message itself sets told, so after a line at minute 5 the next comes at minute
            // 10 or later.
            if (minutes >= told + 5)
                output.WriteLine($"{told = minutes} min: {Progress()}");
            return IsAllWon() || minutes >= Minutes;
        });

        output.WriteLine($"{(Player.Clock.Seconds - start) / 60:0} min: {Progress()}\n{Situation.Describe()}");
        Assert.True(IsAllWon(), Progress());
        Assert.Equal(0, Stage.World.GetFogLayer().GetChunkCount());

        // The index counts the tiers passed, so it equals their number once the last is won.
        bool IsAllWon() => info.CollectTierIndex == row.CollectTierList!.Length && info.IsMissRewardClaimed;

        string Progress() => $"tier {info.CollectTierIndex}, missions {info.MissionProgress}, "
            + $"score {Stage.World.GetPoint()}, mists {Stage.World.GetFogLayer().GetChunkCount()}, "
            + $"awake {Stage.World.UnlockSys.GetUnlockCount()}, glims {Stage.Workers.Count}";
    }
}
