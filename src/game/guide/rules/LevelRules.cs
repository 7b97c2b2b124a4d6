using OrvoGame.Data.Behavior;
using OrvoGame.Data.Instruction;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Level;
using OrvoGame.Player;
using OrvoGame.UI.Level;
using static OrvoGame.Data.Instruction.InstructionActionType;

namespace OrvoGame.Guide;

/// <summary>The level map after each of the first wins, its chests, and the first challenge.</summary>
internal sealed class LevelRules : BehaviorRules
{
    private const int ChallengeEnergy = 2;

    /// <summary>After so many won levels the camp can be reached, and the chests come in.</summary>
    private const int WinsToCamp = 3;
    private const int WinsToChests = 4;

    public LevelRules(BehaviorDataInfo info)
        : base(info)
    {
        OnOpened<LevelMapUI>(OnLevelMap);
        OnClosed<GuideLevelRewardUI>(OnLevelMap);
        OnClosed<CommonLevelRewardUI>(OnLevelMap);
        OnFirstOpened<GuideLevelRewardUI>(OnFirstReward);
        OnOpened<StarChestEntranceUI>(OnStarChestEntrance);
        OnFirstOpened<ChallengeDetailUI>(GiveEnergy);
        TeachIn<ChallengeDetailUI>(Lesson.Challenge);
        On<ChallengeLevelTimeElapse70PercentEvent>(OnTimeRunsShort);
    }

    private static Lesson? LessonAfter(int wins) => wins switch
    {
        1 => Lesson.SecondLevel,
        2 => Lesson.ThirdLevel,
        WinsToCamp => Lesson.GoHome,
        WinsToChests => Lesson.LevelChest,
        _ => null,
    };

    private static void OnFirstReward()
    {
        Teach(Lesson.LevelReward);
        Instruct(OpenLevelReward);
    }

    private static void OnStarChestEntrance()
    {
        if (!PlayerManager.StarChestSys.IsCanClaim())
            return;
        Teach(Lesson.StarChestArrow);
        Resume(Lesson.StarChestArrow);
    }

    private static void GiveEnergy()
    {
        if (IsTutored)
            HomeManager.AddUserPower(ChallengeEnergy);
    }

    /// <summary>After a restart, the last win's reward may lie over the map: that comes first.</summary>
    private void OnLevelMap()
    {
        if (WorldHelper.IsWorld() || LevelManager.Info.DueReward is not null)
            return;
        var won = LevelManager.Info.LatestLevelIndex;
        if (Info.UiData.GetUiOpenTime(typeof(LevelMapUI)) == 1)
            Teach(Lesson.FirstLevel);
        else if (LessonAfter(won) is { } lesson)
            Teach(lesson);

        // Also for one who got past these levels some other way: without its button the camp would be lost.
        if (won >= WinsToCamp && !IsOpen(OpenLevelToCamp))
        {
            Instruct(OpenLevelToCamp);
            Instruct(OpenStarChestEntry);
            for (var slot = 1; slot <= InstructionDataInfo.MissionCount; slot++)
                Instruct(OpenMission, slot);
        }
        if (won >= WinsToChests && !IsOpen(OpenLevelChest))
            Instruct(OpenLevelChest);
    }

    /// <summary>After a quit the lesson goes on only here: its gift needs a challenge whose clock is running.</summary>
    private void OnTimeRunsShort(ChallengeLevelTimeElapse70PercentEvent evt)
    {
        if (PlayerManager.ShopSys.GetShopCount() == 0)
            return;
        Resume(Lesson.ChallengeShop);
        if (Info.GoToLevelShopGuided)
            return;
        Info.GoToLevelShopGuided = true;
        Teach(Lesson.ChallengeShop);
    }
}
