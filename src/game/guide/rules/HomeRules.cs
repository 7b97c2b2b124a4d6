/*
 * Opens the camp's features by the number of levels won and starts the lessons that go with them.
 * OnCamp runs each time the main window has come in, and the features already open tell it what is
 * behind the player: the shop for the welcome, the daily tasks for the second stage. The other
 * rules teach a window at its first look, or react to missions and chests.
 */
using OrvoGame.Data.Behavior;
using OrvoGame.Data.Instruction;
using OrvoGame.DataHandler.Guide;
using OrvoGame.Home;
using OrvoGame.Level;
using OrvoGame.UI.Home;
using OrvoGame.UI.Home.Book;
using OrvoGame.UI.Home.Chain;
using OrvoGame.UI.Home.DailyTask;
using OrvoGame.UI.Pass;
using OrvoGame.UI.World;
using OrvoGame.World;
using static OrvoGame.Data.Instruction.InstructionActionType;

namespace OrvoGame.Guide;

/// <summary>The return from the first levels, which opens most of the camp, and the first look at each part.</summary>
internal sealed class HomeRules : BehaviorRules
{
    private const int LevelsBeforeTasks = 5;

    public HomeRules(BehaviorDataInfo info)
        : base(info)
    {
        OnOpened<HomeMainUI>(OnCamp);
        On<MissionStateChangedEvent>(OnMissionStateChanged);
        On<DailyChestCollectEvent>(OnDailyChestCollect);
        TeachIn<ChainUI>(Lesson.Almanac);
        TeachIn<BookUI>(Lesson.Book);
        TeachIn<PassUI>(Lesson.Pass);
        TeachIn<WorldElementUpgradeUI1>(Lesson.Upgrading);
        // Only resumes, as it is OnCamp that starts this lesson.
        OnOpened<DailyTaskUI>(() => ResumeIn<DailyTaskUI>(Lesson.DailyTasks));
    }

    private static void WelcomeHome()
    {
        Instruct(OpenMail);
        // Parameter 2 opens the index that IsShopShow reads, which keeps OnCamp from welcoming the
        // player again.
        Instruct(OpenShop, 1, 2);
        foreach (var feature in (ReadOnlySpan<InstructionActionType>)
                 [OpenFloat, OpenChain, OpenWorldInfo, OpenIAPEntry, OpenBook, OpenSale])
            Instruct(feature);
        if (!IsTutored)
            return;
        Instruct(AwakenAllNpc);
        // No further reward while the coin element is still held in the orb layer.
        if (!BehaviorDataManager.Instance.IsLootOrbLayerContainElement(InstructionDataDefine.CoinElementId))
            Instruct(RewardOrb, InstructionDataDefine.GuideLevelRewardList);
        WorldManager.GetWorld()?.FloatingSys.DeliverAtOnce();
        HeadUpDataHandler.ForceCompleteMission(Configure.Guide.WIN_LEVELS_GOAL);
        Teach(Lesson.Orb);
    }

    private void OnCamp()
    {
        if (!IsOpen(OpenSetting))
            Instruct(OpenSetting);
        var won = LevelManager.Info.LatestLevelIndex;
        if (won >= Configure.Level.NO_STAR_LEVEL_COUNT && !InstructionDataManager.Instance.IsShopShow())
            WelcomeHome();
        // With 4 levels won it ends here; from 5 on it goes through until the daily tasks are
        // open.
        if (won < LevelsBeforeTasks || IsOpen(OpenDailyTask))
            return;
        HomeManager.DailySys.DailyTradeGenerateIfNotGenerated();
        Teach(Lesson.DailyTasks);
        Instruct(OpenDailyTask);
    }

    private void OnMissionStateChanged(MissionStateChangedEvent evt)
    {
        // Without a loaded camp the answer is null, which counts as not done.
        if (Info.StarCountInCamp > 0 || WorldManager.GetCamp()?.MissionSys.IsDone(evt.Index) != true)
            return;
        Teach(Lesson.Missions);
        HeadUpDataHandler.ForceCompleteMission(Configure.Guide.DO_MISSION_GOAL);
    }

    private void OnDailyChestCollect(DailyChestCollectEvent evt)
    {
        // The chest has been counted before this runs, so the first one reads 1.
        if (Info.DailyChestCollectTime == 1)
            Teach(Lesson.DailyChest);
    }
}
