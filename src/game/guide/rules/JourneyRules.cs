using OrvoGame.Data.Behavior;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Level;
using OrvoGame.UI.Home;
using OrvoGame.UI.Level;

namespace OrvoGame.Guide;

/// <summary>
/// After the last level everybody goes home, where the great lantern is lit: also for those who play without lessons,
/// and again from the interrupted step after a quit.
/// </summary>
internal sealed class JourneyRules : BehaviorRules
{
    private const int FirstStep = 1;

    public JourneyRules(BehaviorDataInfo info)
        : base(info)
    {
        OnOpened<LevelMapUI>(CallHome);
        OnClosed<ChallengeVictoryUI>(CallHome);
        OnOpened<HomeMainUI>(static () => GoOn(Math.Max(GreatLantern.Progress, GreatLantern.LightingStep)));
    }

    private static void CallHome()
    {
        if (!WorldHelper.IsWorld() && LevelManager.Info.DueReward is null && !GreatLantern.IsBurning)
            GoOn(FirstStep);
    }

    private static void GoOn(int step)
    {
        var isOver = LevelManager.GetLevelPassCount(LevelManager.LevelCount) > 0;
        if (isOver && !HasEnded(Lesson.GreatLantern) && !GuideManager.IsScreenTaken())
            GuideManager.StartGuide(GuideInfo.CombineGuideID((int)Lesson.GreatLantern, step));
    }
}
