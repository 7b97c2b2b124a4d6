/*
 * Turns the lifting of the camp's mist into lessons and newly opened features. An open area
 * reaches OnAreaOpen by its event or through CatchUp, which goes over the areas whenever the
 * camp's main window has come in. The same area can therefore be handled many times, and each case
 * has to bear repetition.
 */
using OrvoGame.Data.Behavior;
using OrvoGame.Data.Instruction;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Player;
using OrvoGame.UI.Home;
using OrvoGame.World;
using static OrvoGame.Data.Instruction.InstructionActionType;

namespace OrvoGame.Guide;

/// <summary>What the first five areas of the camp's mist bring.</summary>
internal sealed class AreaRules : BehaviorRules
{
    private const int LastArea = 5;

    /// <summary>The step in which the player lifts its mist.</summary>
    private const int SecondAreaTap = 2;

    public AreaRules(BehaviorDataInfo info)
        : base(info)
    {
        On<UnlockFogChunkEndEvent>(static evt => OnAreaOpen(evt.Id));
        On<FogChunkValueReachedEvent>(OnValueReached);
        OnOpened<HomeMainUI>(CatchUp);
    }

    private static void OnValueReached(FogChunkValueReachedEvent evt)
    {
        if (evt.Id == 2 && WorldHelper.IsCampWorld())
            Teach(Lesson.SecondArea);
    }

    private static void OnAreaOpen(int area)
    {
        // Outside the camp the area becomes 0, which has no case, so nothing is opened or taught
        // there.
        switch (WorldHelper.IsCampWorld() ? area : 0)
        {
            case 1:
                Teach(Lesson.Collecting);
                break;
            case 2:
                // Asked before the instruction below opens the feature, or no chest would come. It
                // also keeps CatchUp from bringing another.
                if (!IsOpen(OpenDailyChest))
                    HomeManager.DailySys.BringDailyChest();
                Instruct(OpenDailyChest);
                Instruct(OpenFirstPurchase);
                break;
            case InstructionDataDefine.ShopArea:
                Instruct(OpenShop, 3, 4);
                break;
            case 4:
                Instruct(OpenPiggyBank);
                Instruct(OpenActivity);
                break;
            case LastArea:
                Instruct(OpenDailyCharge);
                Instruct(OpenPass);
                Teach(Lesson.PaidArea);
                break;
        }
    }

    /// <summary>The camp may have been left while the mist was lifting.</summary>
    private static void CatchUp()
    {
        if (!IsTutored || WorldManager.GetWorld()?.GetFogLayer() is not { } mist)
            return;
        // A chunk that is gone counts as an open area.
        for (var area = 1; area <= LastArea; area++)
            if (mist.GetChunk(area) is null)
                OnAreaOpen(area);
        if (HasEnded(Lesson.FirstArea))
            mist.GetChunk(1)?.Unlock(false);
        // A lesson not yet begun gives 0. Step 2 still leaves the mist to the player; from step 3
        // on, a chunk that remains is unlocked here.
        if (PlayerManager.GetGuideData().GuideMap.GetValueOrDefault((int)Lesson.SecondArea) > SecondAreaTap)
            mist.GetChunk(2)?.Unlock(false);
    }
}
