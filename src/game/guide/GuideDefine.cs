/*
 * Holds the tutorial as data: groups of steps, one group for each lesson, looked up by id. GetStep
 * splits a guide id into group and step and goes through GetGuideGroup to GetAllGuideGroups, which
 * builds the whole script on the first call and keeps it. The lookups answer an unknown group with
 * null rather than an exception.
 */
namespace OrvoGame.Guide;

/// <summary>The tutorial's script: the steps of each lesson. Its words are in the tables "talk" and "guide".</summary>
public static class GuideDefine
{
    /// <summary>
    /// Null until the first lookup. The groups and their step objects then stay for the life of the
    /// process, so anything a step remembers is still there when the lesson is looked up again.
    /// </summary>
    private static Dictionary<int, GuideGroup>? _groups;

    /// <summary>
    /// ToDictionary throws on two groups with one id. _groups is then still null, so the next call
    /// builds and throws again. Callers get the cached dictionary itself: a change to it shows in
    /// later lookups.
    /// </summary>
    public static Dictionary<int, GuideGroup> GetAllGuideGroups() =>
        _groups ??= InitGuideGroups().ToDictionary(static group => group.ID);

    /// <summary>
    /// GetValueOrDefault gives null for an id without a lesson, where the indexer would throw.
    /// </summary>
    public static GuideGroup? GetGuideGroup(int groupID) => GetAllGuideGroups().GetValueOrDefault(groupID);

    /// <summary>
    /// Steps are numbered from 1 in a guide id and from 0 in the group, hence the -1: step 1 asks
    /// for 0. If the group is null, its GetStep is skipped and the result is null.
    /// </summary>
    public static GuideStep? GetStep(int guideId) =>
        GetGuideGroup(GuideInfo.SplitGuideGroup(guideId))?.GetStep(GuideInfo.SplitGuideStep(guideId) - 1);

    /// <summary>
    /// Steps stand in the order of the lesson, so one inserted in the middle moves those behind it
    /// and the numbers GetStep finds them by. Some lessons lean on others: WakePlot puts an arrow
    /// on 9900989 and Building begins by clearing it, so the id must change in both. Levels are
    /// counted from 0: FirstLevel passes 0, SecondLevel 1 and ThirdLevel 2. The number of a
    /// TalkStep is no index: 1401 stands fifth in Merging, and SecondArea starts its talks at
    /// 17501.
    /// </summary>
    private static GuideGroup[] InitGuideGroups() =>
    [
        new(Lesson.Merging,
        [
            new TalkStep(1101, TalkView.Of(8001101)), new MergeSmallLifeFlowerStep(),
            new TalkStep(1301, TalkView.Of(1001101)), new MergeStep(1001101),
            new TalkStep(1401, TalkView.Of(1001201)), new MergeStep(1001201),
        ]),
        new(Lesson.Hatbox,
        [
            new TalkStep(2101, TalkView.Of(7900001)), new WaitForElementUnlock(7900001),
            new ClickElementUntilPop(7900001, getLocked: false), new EmptyStep(),
        ]),
        new(Lesson.FirstArea,
        [
            new TalkStep(3101, TalkView.Of(1011)), new WaitForSecondsRayCastMaskStep(2), new TalkStep(3201),
            new ClickUnlockFogStep(),
        ]),
        new(Lesson.Collecting,
        [
            new TalkStep(4101, TalkView.Of(1001301)), new CollectElementStep(1001301, getLocked: false),
        ]),
        new(Lesson.Dew,
        [
            new TalkStep(5101, TalkView.Of(1200101)), new SingleClickElementStep(1200101, getLocked: false),
        ]),
        new(Lesson.WakeEggs, [new TalkStep(6101, TalkView.Of(7001200))]),
        new(Lesson.WakePlot,
        [
            new TalkStep(7101, TalkView.Of(1021)), new WaitForSecondsRayCastMaskStep(2),
            new ShowElementArrowTip(9900989, getLocked: true),
        ]),
        new(Lesson.Building,
        [
            new ClearElementArrowTip(9900989), new TalkStep(8101, TalkView.Of(9900989)),
            new DoubleClickElementStep(9900989, getLocked: false),
        ]),
        new(Lesson.House, [new TalkStep(9101, TalkView.Of(1600101)), new ClearAllNpcPower()]),
        new(Lesson.LeaveCamp,
        [
            new TalkStep(10101, TalkView.Of(1600101)), new WaitForSecondsRayCastMaskStep(2),
            new ClickNavigationLevelStep(),
        ]),
        new(Lesson.FirstLevel,
        [
            new TalkStep(11101), new ClickLevelMasked(0), new TalkStep(11301), new ClickLevelStartButtonMasked(),
        ]),
        new(Lesson.SecondLevel, [new TalkStep(12101), new ClickLevelMasked(1), new ClickLevelStartButtonHand()]),
        new(Lesson.ThirdLevel, [new TalkStep(13101), new ClickLevelHand(2), new ClickLevelStartButtonHand()]),
        new(Lesson.LevelReward, [new TalkStep(14101), new ClickNormalLevelReward()]),
        new(Lesson.GoHome, [new TalkStep(15101), new ClickNavigationCampStep()]),
        new(Lesson.Orb, [new TalkStep(16101, TalkView.ShowOrbs), new ClickOrb(1900101)]),
        new(Lesson.Missions, [new TalkStep(17101), new ClickMissionStep(), new TalkStep(17301)]),
        new(Lesson.NoRoom, [new TalkStep(18101)]),
        new(Lesson.DailyChest, [new TalkStep(19101, TalkView.Of(Configure.Home.DAILY_CHEST_ELEMENT_ID))]),
        new(Lesson.LevelChest,
        [
            new TalkStep(20101), new ClickLevelChestStep(), new TalkStep(20301), new ClickUnlockLeveChestButton(),
        ]),
        new(Lesson.DailyTasks,
        [
            new TalkStep(21101, TalkView.ShowTaskBoat), new TalkStep(21201), new ClickDailyTask(), new TalkStep(21401),
        ]),
        new(Lesson.Almanac, [new TalkStep(22101), new ClickChainItem()]),
        new(Lesson.Book, [new TalkStep(23101)]),
        new(Lesson.BuyCoinStore,
        [
            new TalkStep(24101), new ClickShopWithTab(ClickShopWithTab.ShopTab.Build), new ClickBuyCoinBuild(),
        ]),
        new(Lesson.BuildCoinStore,
        [
            new TalkStep(25101, TalkView.Of(1700000)), new DoubleClickElementStep(1700000, getLocked: false),
        ]),
        new(Lesson.Challenge, [new TalkStep(26101), new ClickLevelStartButtonHand(), new TalkStep(26301)]),
        new(Lesson.Pass, [new TalkStep(27101)]),
        new(Lesson.LevelArrow, [new GoToLevelWeakStep()]),
        new(Lesson.Upgrading, [new TalkStep(33101)]),
        new(Lesson.StarChestArrow, [new ClickStarChestWeakStep()]),
        new(Lesson.PaidArea, [new TalkStep(35101), new OpenPaidFogStep()]),
        new(Lesson.ShopArrow, [new ClickShopWeakStep()]),
        new(Lesson.Shop, [new TalkStep(37101), new ClickShopEgg(), new TalkStep(37301)]),
        new(Lesson.ChallengeShop,
        [
            new TalkStep(38101), new ClickShopWithGuideItem(), new ClickShopCurrentTabFreeItem(),
        ]),
        new(Lesson.Resting, [new TalkStep(39101)]),
        new(Lesson.SecondArea,
        [
            new WaitForFogChunkReady(), new ClickUnlockFogStep(), new TalkStep(17501, TalkView.OfArea(2)),
            new TalkStep(17503, TalkView.ShowRaft), new ClickDailyChest(),
        ]),
        new(Lesson.GreatLantern,
        [
            new TalkStep(65221), new ClickNavigationCampStep(), new GreatLanternStep(65231),
            new LanternTalkStep(65241), new FarewellLetterStep(),
        ]),
    ];
}
