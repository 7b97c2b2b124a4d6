using OrvoGame.Level;
using OrvoGame.UI;

namespace Tolvan.Play;

/// <summary>The taps that lead into a level and out of it.</summary>
public static class LevelWays
{
    private const float Cheering = 4;

    public static void TapThroughCurtain(this TestPlayer player, string button)
    {
        player.Tap(button);
        player.Wait(0.5f);
        player.WaitUntil(static () => !Curtain.IsSeen);
    }

    /// <summary>From its open dialog on the level map to the first move.</summary>
    public static void StartLevel(this TestPlayer player, LevelEntry level)
    {
        player.TapThroughCurtain(StartButton(level));
        Stage.BeginLevel(player);
    }

    public static string StartButton(LevelEntry level) =>
        (level.IsChallenge ? "ChallengeDetailUI" : level.HasStars ? "LevelDetailUI" : "GuideLevelDetailUI")
        + "/Dialog/Content/StartButton";

    /// <summary>From the win to the level map, with the first of the rewards.</summary>
    public static void LeaveWonLevel(this TestPlayer player, LevelEntry level)
    {
        player.Wait(Cheering);
        player.TapThroughCurtain(level.IsChallenge
            ? "ChallengeVictoryUI/Dialog/Buttons/ContinueButton"
            : "LevelVictoryUI/Dialog/ConfirmButton");
        if (LevelManager.Info.DueReward is null)
            return;
        player.Tap("LevelRewardItem_0");
        player.TapThroughCurtain((level.HasStars ? "LevelRewardUI" : "GuideLevelRewardUI") + "/ConfirmButton");
    }
}
