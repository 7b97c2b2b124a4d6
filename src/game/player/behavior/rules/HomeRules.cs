/*
 * Introduces the parts of the camp as the player reaches them. Finishing a certain level for the
 * first time sets a flag in the device's preferences, and the next opening of HomeMainUI uses it
 * to open the camp's features. That same opening brings the daily tasks once enough levels are
 * won. The other handlers teach a lesson at a window's first opening, a finished mission or the
 * first daily chest. Checks for a first time compare a count with 1, so BehaviorCounter must have
 * handled the event before.
 */
using OrvoGame.Data.Instruction;
using OrvoGame.DataHandler.Guide;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Level;
using OrvoGame.Player;
using OrvoGame.UI.Home;
using OrvoGame.UI.Home.Book;
using OrvoGame.UI.Home.Chain;
using OrvoGame.UI.Pass;
using OrvoGame.UI.World;
using OrvoGame.World;
using static OrvoGame.Data.Instruction.InstructionActionType;

namespace OrvoGame.Data.Behavior;

/// <summary>The return from the first levels, which opens most of the camp, and the first look at each part.</summary>
internal sealed class HomeRules : BehaviorRules
{
    private const int LevelsBeforeTasks = 5;
    private const int WinLevelsBanner = 39009;
    private const int DoMissionBanner = 39010;

    public HomeRules(BehaviorDataInfo info)
        : base(info)
    {
        On<LevelCompleteEvent>(OnLevelComplete);
        OnOpened<HomeMainUI>(OnCamp);
        On<MissionStateChangedEvent>(OnMissionStateChanged);
        On<DailyChestCollectEvent>(OnDailyChestCollect);
        OnFirstOpened<ChainUI>(static () => Teach(Lesson.Almanac));
        OnFirstOpened<BookUI>(static () => Teach(Lesson.Book));
        OnFirstOpened<PassUI>(static () => Teach(Lesson.Pass));
        OnFirstOpened<WorldElementUpgradeUI1>(static () => Teach(Lesson.Upgrading));
    }

    /// <summary>
    /// Kept in the preferences, so it outlasts a restart between the level and the camp. Only a
    /// stored 1 reads as true.
    /// </summary>
    private static bool WaitOpenCamp
    {
        get => Host.Preferences.GetInt(PlayerPrefsKey.GuideWaitOpenCamp) == 1;
        set => Host.Preferences.Set(PlayerPrefsKey.GuideWaitOpenCamp, value ? 1 : 0);
    }

    private static void WelcomeHome()
    {
        // Cleared first, so the flag doesn't bring this about again at the next opening.
        WaitOpenCamp = false;
        Instruct(OpenMail);
        Instruct(OpenShop, 1, 2);
        foreach (var feature in (ReadOnlySpan<InstructionActionType>)
                 [OpenFloat, OpenChain, OpenWorldInfo, OpenIAPEntry, OpenBook, OpenSale])
            Instruct(feature);
        // Players without the tutorial get the features above, but none of the help below.
        if (!IsTutored)
            return;
        Instruct(AwakenAllNpc);
        // Gives the reward orb only when no orb lying in the world holds the coin element already.
        if (!BehaviorDataManager.Instance.IsLootOrbLayerContainElement(InstructionDataDefine.CoinElementId))
            Instruct(RewardOrb, InstructionDataDefine.GuideLevelRewardList);
        WorldManager.GetWorld()?.FloatingSys.DeliverAtOnce();
        HeadUpDataHandler.ForceCompleteMission(WinLevelsBanner);
        Teach(Lesson.Orb);
    }

    private void OnLevelComplete(LevelCompleteEvent evt)
    {
        // The counter has already added this win, so 1 means the first completion; a replay finds
        // 2 or more and sets nothing.
        if (evt.LevelId == Configure.Level.NO_STAR_LEVEL_COUNT && Info.LevelData.GetLevelCompleteTime(evt.LevelId) == 1)
            WaitOpenCamp = true;
    }

    private void OnCamp()
    {
        // The flag lies in the preferences, and doesn't come along with a save from the cloud.
        var won = Game.GetLatestLevelIndex();
        // A shop that isn't shown is the second sign that the welcome is still due, since
        // WelcomeHome opens it.
        if (won >= Configure.Level.NO_STAR_LEVEL_COUNT
            && (WaitOpenCamp || !InstructionDataManager.Instance.IsShopShow()))
            WelcomeHome();
        // With 4 levels won this stops here, with 5 it goes on. Opening the feature at the end
        // keeps it from happening twice.
        if (won < LevelsBeforeTasks || IsOpen(OpenDailyTask))
            return;
        HomeManager.DailySys.DailyTradeGenerateIfNotGenerated();
        Teach(Lesson.DailyTasks);
        Instruct(OpenDailyTask);
    }

    private void OnMissionStateChanged(MissionStateChangedEvent evt)
    {
        // The camp check comes before the world is used, and a star counted in the camp ends the
        // matter without looking at the mission.
        if (Info.StarCountInCamp > 0 || !WorldHelper.IsCampWorld()
            || !WorldManager.GetWorld()!.MissionSys.IsDone(evt.Index))
            return;
        Teach(Lesson.Missions);
        HeadUpDataHandler.ForceCompleteMission(DoMissionBanner);
    }

    private void OnDailyChestCollect(DailyChestCollectEvent evt)
    {
        if (Info.DailyChestCollectTime == 1)
            Teach(Lesson.DailyChest);
    }
}
