namespace OrvoGame.Guide;

/// <summary>The tutorial's script. Its words are in the tables "talk" and "guide".</summary>
public static class GuideDefine
{
    private static Dictionary<int, GuideGroup>? _groups;

    public static Dictionary<int, GuideGroup> GetAllGuideGroups() =>
        _groups ??= InitGuideGroups().ToDictionary(static group => group.ID);

    public static GuideGroup? GetGuideGroup(int groupID) => GetAllGuideGroups().GetValueOrDefault(groupID);

    public static GuideStep? GetStep(int guideId) =>
        GetGuideGroup(GuideInfo.SplitGuideGroup(guideId))?.GetStep(GuideInfo.SplitGuideStep(guideId) - 1);

    private static GuideGroup[] InitGuideGroups() =>
    [
        new(1,
        [
            new TalkStep(1101, TalkView.Of(8001101)), new MergeSmallLifeFlowerStep(),
            new TalkStep(1301, TalkView.Of(1001101)), new MergeStep(1001101),
            new TalkStep(1401, TalkView.Of(1001201)), new MergeStep(1001201),
        ]),
        new(2,
        [
            new TalkStep(2101, TalkView.Of(7900001)), new WaitForElementUnlock(7900001),
            new ClickElementUntilPop(7900001, getLocked: false), new EmptyStep(),
        ]),
        new(3,
        [
            new TalkStep(3101, TalkView.Of(1011)), new WaitForSecondsRayCastMaskStep(2), new TalkStep(3201),
            new ClickUnlockFogStep(),
        ]),
        new(4, [new TalkStep(4101, TalkView.Of(1001301)), new CollectElementStep(1001301, getLocked: false)]),
        new(5, [new TalkStep(5101, TalkView.Of(1200101)), new SingleClickElementStep(1200101, getLocked: false)]),
        new(6, [new TalkStep(6101, TalkView.Of(7001200))]),
        new(7,
        [
            new TalkStep(7101, TalkView.Of(1021)), new WaitForSecondsRayCastMaskStep(2),
            new ShowElementArrowTip(9900989, getLocked: true),
        ]),
        new(8,
        [
            new ClearElementArrowTip(9900989), new TalkStep(8101, TalkView.Of(9900989)),
            new DoubleClickElementStep(9900989, getLocked: false),
        ]),
        new(9, [new TalkStep(9101, TalkView.Of(1600101)), new ClearAllNpcPower()]),
        new(10,
        [
            new TalkStep(10101, TalkView.Of(1600101)), new WaitForSecondsRayCastMaskStep(2),
            new ClickNavigationLevelStep(),
        ]),
        new(11, [new TalkStep(11101), new ClickLevelMasked(0), new TalkStep(11301), new ClickLevelStartButtonMasked()]),
        new(12, [new TalkStep(12101), new ClickLevelMasked(1), new ClickLevelStartButtonHand()]),
        new(13, [new TalkStep(13101), new ClickLevelHand(2), new ClickLevelStartButtonHand()]),
        new(14, [new TalkStep(14101), new ClickNormalLevelReward()]),
        new(15, [new TalkStep(15101), new ClickNavigationCampStep()]),
        new(16, [new TalkStep(16101, TalkView.ShowOrbs), new ClickOrb(1900101)]),
        new(17, [new TalkStep(17101), new ClickMissionStep(), new TalkStep(17301)]),
        new(18, [new TalkStep(18101)]),
        new(19, [new TalkStep(19101, TalkView.Of(Configure.Home.DAILY_CHEST_ELEMENT_ID))]),
        new(20,
        [
            new TalkStep(20101), new ClickLevelChestStep(), new TalkStep(20301), new ClickUnlockLeveChestButton(),
        ]),
        new(21, [new TalkAndMoveToDailyTask(21101), new TalkStep(21201), new ClickDailyTask(), new TalkStep(21401)]),
        new(22, [new TalkStep(22101), new ClickChainItem()]),
        new(23, [new TalkStep(23101)]),
        new(24, [new TalkStep(24101), new ClickShopWithTab(ClickShopWithTab.ShopTab.Build), new ClickBuyCoinBuild()]),
        new(25, [new TalkStep(25101, TalkView.Of(1700000)), new DoubleClickElementStep(1700000, getLocked: false)]),
        new(26, [new TalkStep(26101), new ClickLevelStartButtonHand(), new TalkStep(26301)]),
        new(27, [new TalkStep(27101)]),
        new(28, [new GoToLevelWeakStep()]),
        new(33, [new TalkStep(33101)]),
        new(34, [new ClickStarChestWeakStep()]),
        new(35, [new TalkStep(35101), new OpenPaidFogStep()]),
        new(36, [new ClickShopWeakStep()]),
        new(37, [new TalkStep(37101), new ClickShopEgg(), new TalkStep(37301)]),
        new(38,
        [
            new TalkStep(38101), new ClickShopWithGuideItem(), new ClickShopCurrentTabFreeItem(),
        ]),
        new(39, [new TalkStep(39101)]),
        new(40,
        [
            new WaitForFogChunkReady(), new ClickUnlockFogStep(), new TalkStep(17501, TalkView.OfArea(2)),
            new TalkStep(17503, TalkView.ShowRaft), new ClickDailyChest(),
        ]),
        new(41,
        [
            new TalkStep(65221), new ClickNavigationCampStep(), new GreatLanternStep(65231),
            new LanternTalkStep(65241), new FarewellLetterStep(),
        ]),
    ];
}
