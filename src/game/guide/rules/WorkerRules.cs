/*
 * Leads the player through the waking, tiring and resting of workers, driven by merge, worker,
 * contract and window events. PresentFirstWorker opens the window whose closing teaches FirstArea,
 * and opening HomeMainUI runs the checks again that a quit may have cut short. The handlers hold
 * no state of their own: what has already happened is read from Info and from the lessons' begun
 * and ended marks.
 */
using OrvoFramework.Core.Event;
using OrvoFramework.Game;
using OrvoGame.Data.Behavior;
using OrvoGame.Data.Instruction;
using OrvoGame.Helper;
using OrvoGame.Level;
using OrvoGame.UI.Guide;
using OrvoGame.UI.Home;
using OrvoGame.World;
using OrvoGame.World.Element;
using static OrvoGame.Data.Instruction.InstructionDataDefine;

namespace OrvoGame.Guide;

/// <summary>The first two workers, and what to do when all are tired.</summary>
internal sealed class WorkerRules : BehaviorRules
{
    public WorkerRules(BehaviorDataInfo info)
        : base(info)
    {
        On<MergeElementEvent>(_ => PresentFirstWorker());
        OnClosed<GuideNewNpcShowUI>(static () => Teach(Lesson.FirstArea));
        On<ActiveNpcEvent>(OnActiveNpc);
        On<NpcSleepEvent>(static _ => SendToLevelsWhenAllSleep());
        On<NpcAwakeEvent>(static _ => SendToBedAgain());
        On<NpcRestEvent>(OnNpcRest);
        On<ContractCompleteEvent>(OnContractFinish);
        On<ContractAbortEvent>(OnContractFinish);
        OnOpened<HomeMainUI>(CatchUp);
        OnOpened<HomeMainUI>(PointAtPlotAgain);
    }

    private static void SendToLevelsWhenAllSleep()
    {
        // Without a camp this sees null, which is not true, so nothing is taught.
        if (WorldManager.GetCamp()?.GetNpcLayer().IsAllNpcSleep() != true)
            return;
        Instruct(InstructionActionType.OpenLevel);
        Teach(Lesson.LeaveCamp);
    }

    /// <summary>The arrow outlasts its lesson, but is in no save.</summary>
    private static void PointAtPlotAgain()
    {
        if (IsTutored && HasEnded(Lesson.WakePlot) && !HasBegun(Lesson.Building))
            GuideElementTipUI.ShowOver(HouseBuildBase, getLocked: true);
    }

    /// <summary>
    /// Before they have all slept at once, the game may have ended, or the first may have slept enough while the player
    /// was away.
    /// </summary>
    private static void SendToBedAgain()
    {
        // Open only from the end of House until LeaveCamp begins; after that, waking workers
        // change nothing here.
        if (!IsTutored || !HasEnded(Lesson.House) || HasBegun(Lesson.LeaveCamp))
            return;
        Instruct(InstructionActionType.CleanNpcPower);
        SendToLevelsWhenAllSleep();
    }

    /// <summary>The game may have ended with the first worker's window open.</summary>
    private void CatchUp()
    {
        PresentFirstWorker();
        SendToBedAgain();
    }

    private void PresentFirstWorker()
    {
        // Merges and openings of the home screen both lead here, so the last test keeps a second
        // window from opening over the first. Once FirstArea has begun, later merges pass by.
        if (IsTutored && !HasBegun(Lesson.FirstArea) && Info.MergeData.GetItemMergeTime(GreenEgg) > 0
            && !UIManager.IsOpened<GuideNewNpcShowUI>())
            UIManager.OpenUI<GuideNewNpcShowUI>();
    }

    private void OnActiveNpc(ActiveNpcEvent evt)
    {
        // Later wakings of this worker have an active time above 1 and are passed over.
        if (evt is { IsActive: true, Master.NpcID: NpcAngel1 } && Info.ActiveElementData.GetActiveTime(NpcAngel1) == 1
            && !HasBegun(Lesson.Building))
            Teach(Lesson.WakePlot);
    }

    private void OnNpcRest(NpcRestEvent evt)
    {
        if (Info.NpcFirstRest)
            return;
        // Set at the first rest, so that later ones return above.
        Info.NpcFirstRest = true;
        Teach(Lesson.Resting);
    }

    private void OnContractFinish(BaseEvent evt)
    {
        // The flag alone doesn't stop the arrow: until LevelArrow has also ended, another finished
        // or aborted contract may bring it back. The camp is tested before GetWorld is
        // dereferenced. Any endurance left, even a total of 1, means there is still work to do
        // here.
        if ((Info.GoToLevelWeakGuided && HasEnded(Lesson.LevelArrow)) || !WorldHelper.IsCampWorld()
            || LevelManager.Info.LatestLevelIndex < Configure.Level.NO_STAR_LEVEL_COUNT
            || GuideManager.IsForceGuiding() || GuideManager.IsStepGuiding(Lesson.ShopArrow, 1)
            || WorldManager.GetWorld()!.GetNpcLayer().GetTotalEndurance() > 0)
            return;
        Info.GoToLevelWeakGuided = true;
        Teach(Lesson.LevelArrow);
        // The lesson may have begun at an earlier contract without ending, hence Resume after
        // Teach.
        Resume(Lesson.LevelArrow);
    }
}
