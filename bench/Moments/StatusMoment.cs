/*
 * Times the frames in which the status report is made and sent. Build lets a day pass in the kept
 * game, and Play starts the analysing manager anew, waits until the stored index grows and then
 * sends.
 */
using OrvoGame.Player;
using Server;
using Tolvan.Engine;
using Tolvan.Play;

namespace Tolvan.Bench;

/// <summary>The day's status report is made and sent.</summary>
internal sealed class StatusMoment() : Moment("status report")
{
    private static int Made => Host.Preferences.GetInt(PlayerPrefsKey.LocalUserStatusIndex);

    private static bool IsWaiting => Host.Preferences.GetText(PlayerPrefsKey.LocalUserStatusIds).Length > 0;

    /// <summary>There is none on the first day.</summary>
    public override void Build(TestPlayer player)
    {
        FullCamp.Build(player);
        player.LookAway(24 * 3600);
        player.Wait(1);
    }

    public override double Play(TestPlayer player)
    {
        var before = Made;
        // The stored time has to be gone before Create, so that the new manager starts without it.
        Host.Preferences.Delete(PlayerPrefsKey.UtcTimeForServer);
        Host.Preferences.Flush();
        ServerAnalyzeManager.Shutdown();
        ServerAnalyzeManager.Create();
        var worst = 0.0;
        // Ends after the second in which the index changed, or after 12.
        for (var seconds = 0; seconds < 12 && Made == before; seconds++)
            worst = Math.Max(worst, WorstFrame(player, 1));
        worst = Math.Max(worst, WorstFrame(player, 1, ServerAnalyzeManager.Instance!.Send));
        Demand(Made > before && !IsWaiting, "No report was made and sent.");
        return worst;
    }
}
