/*
 * Ties each window class to the asset it is built from and to the flags it is opened with. The
 * table is filled once, when the class is first used, and each entry comes from Single or Many,
 * which differ in one flag only. A window is looked up by its exact type, so a subclass needs an
 * entry of its own, and indexing a type without an entry throws KeyNotFoundException. To add a
 * window, add its class here with its asset, choose Single or Many, and set isPermanent if needed.
 */
using OrvoFramework.Game;
using OrvoGame.UI.Activity;
using OrvoGame.UI.Guide;
using OrvoGame.UI.Home;
using OrvoGame.UI.Home.Book;
using OrvoGame.UI.Home.Chain;
using OrvoGame.UI.Home.Daily;
using OrvoGame.UI.Home.DailyReward;
using OrvoGame.UI.Home.DailyTask;
using OrvoGame.UI.Home.Mail;
using OrvoGame.UI.Home.Mission;
using OrvoGame.UI.Home.PiggyBank;
using OrvoGame.UI.IAP;
using OrvoGame.UI.Level;
using OrvoGame.UI.Pass;
using OrvoGame.UI.Shop;
using OrvoGame.UI.World;
using Resource;

namespace OrvoGame.UI;

/// <summary>Every window of the game, and how it is opened.</summary>
public static class UIConfigure
{
    /// <summary>
    /// The class and its asset needn't share a name: CommonLevelRewardUI uses LevelRewardUI, and
    /// WorldElementUpgradeUI1 uses WorldElementUpUI1. Several classes can also share one asset:
    /// ToastNpcSceneUI, ToastNpcPointsUI and ToastDragonUI do, as do GuideHandUI and
    /// GuideHandSceneUI, of which only the first is permanent. A change to such an asset therefore
    /// reaches all its classes. The entries are set by index, so a type listed twice raises no
    /// error and the later entry wins. The field is readonly, but its contents aren't: a caller
    /// that changes the dictionary changes it for all readers.
    /// </summary>
    public static readonly Dictionary<Type, UIDescriptor> UIList = new()
    {
        [typeof(LoaderUI)] = Single(ResDefine.Ui.LoaderUI, isPermanent: true),
        [typeof(ToastUI)] = Many(ResDefine.UiToast.ToastUI),
        [typeof(ToastBigUI)] = Many(ResDefine.UiToast.ToastBigUI),
        [typeof(ToastSceneUI)] = Many(ResDefine.UiToast.ToastSceneUI),
        [typeof(ToastStorageSceneUI)] = Many(ResDefine.UiToast.ToastStorageSceneUI),
        [typeof(ToastArrowUI)] = Many(ResDefine.UiToast.ToastArrowUI),
        [typeof(ToastNpcSceneUI)] = Many(ResDefine.UiToast.ToastNpcSceneUI),
        [typeof(ToastNpcPointsUI)] = Many(ResDefine.UiToast.ToastNpcSceneUI),
        [typeof(ToastDragonUI)] = Many(ResDefine.UiToast.ToastNpcSceneUI),
        [typeof(NavigationUI)] = Single(ResDefine.UiCommon.NavigationUI, isPermanent: true),
        [typeof(TalkUI)] = Single(ResDefine.UiCommon.TalkUI, isPermanent: true),
        [typeof(GuideMaskUI)] = Many(ResDefine.UiGuide.GuideMaskUI),
        [typeof(GuideNewNpcShowUI)] = Single(ResDefine.UiGuide.GuideNewNpcShow, isPermanent: true),
        [typeof(GuideHandUI)] = Many(ResDefine.UiGuide.GuideHandUI, isPermanent: true),
        [typeof(GuideHandSceneUI)] = Many(ResDefine.UiGuide.GuideHandUI),
        [typeof(GuideTapUI)] = Many(ResDefine.UiGuide.GuideTapUI),
        [typeof(GuideElementTipUI)] = Many(ResDefine.UiGuide.GuideElementTipUI),
        [typeof(ResourceInfoUI)] = Single(ResDefine.UiCommon.ResourceInfoUI),
        [typeof(ShopUI)] = Single(ResDefine.UiShop.ShopUI),
        [typeof(PassUI)] = Single(ResDefine.UiPass.PassUI),
        [typeof(PassBuyUI)] = Single(ResDefine.UiPass.PassBuyUI),
        [typeof(DailyChargeUI)] = Single(ResDefine.UiHomeDailycharge.DailyChargeUI),
        [typeof(LoadingUI)] = Single(ResDefine.UiCommon.LoadingUI, isPermanent: true),
        [typeof(RewardConfirmUI)] = Single(ResDefine.UiCommonReward.RewardConfirmUI),
        [typeof(MessageBoxUI)] = Single(ResDefine.UiCommon.MessageBoxUI),
        [typeof(LoginUI)] = Single(ResDefine.UiLogin.LoginUI),
        [typeof(SyncMainUI)] = Single(ResDefine.UiSync.SyncMainUI),
        [typeof(NotifyUI)] = Single(ResDefine.UiCommon.NotifyUI),
        [typeof(NeedUpgradeUI)] = Single(ResDefine.UiLogin.NeedUpgradeUI),
        [typeof(QuitUI)] = Single(ResDefine.UiCommon.QuitUI),
        [typeof(IAPUI)] = Single(ResDefine.UiIap.IAPUI),
        [typeof(BundleUI)] = Single(ResDefine.UiIapBundle.BundleUI),
        [typeof(PracticeStoreUI)] = Single(ResDefine.UiIap.PracticeStoreUI),
        [typeof(ReadyUI)] = Single(ResDefine.UiCommon.ReadyUI, isPermanent: true),
        [typeof(RayCastMaskUI)] = Single(ResDefine.UiCommon.RayCastMaskUI),
        [typeof(SupperSprellUI)] = Single(ResDefine.UiCommon.SupperSprellUI),
        [typeof(CurrencyUI)] = Single(ResDefine.UiCurrency.CurrencyUI, isPermanent: true),
        [typeof(WorldHpTipsUI)] = Many(ResDefine.UiWorld.WorldHpTipsUI),
        [typeof(WorldDeadTipsUI)] = Many(ResDefine.UiWorld.WorldDeadTipsUI),
        [typeof(WorldSuperDeadTipsUI)] = Many(ResDefine.UiWorld.WorldSuperDeadTipsUI),
        [typeof(WorldCountDownUI)] = Many(ResDefine.UiWorld.WorldCountDownUI),
        [typeof(WorldBuildUI)] = Many(ResDefine.UiWorld.WorldBuildUI),
        [typeof(WorldElementPileUI)] = Many(ResDefine.UiWorld.WorldElementPileUI),
        [typeof(WorldNpcWorkUI)] = Many(ResDefine.UiWorld.WorldNpcWorkUI),
        [typeof(WorldTapConfirmUI)] = Many(ResDefine.UiWorld.WorldTapConfirmUI),
        [typeof(WorldWorkArrowUI)] = Single(ResDefine.UiWorld.WorldWorkArrowUI),
        [typeof(WorldStatusUI)] = Single(ResDefine.UiWorld.WorldStatusUI, isPermanent: true),
        [typeof(ElementDetailUI)] = Single(ResDefine.UiCommon.ElementDetailUI),
        [typeof(EntityTipUI)] = Single(ResDefine.UiCommon.EntityTipUI),
        [typeof(LevelMapUI)] = Single(ResDefine.UiLevel.LevelMapUI, isPermanent: true),
        [typeof(LevelDetailUI)] = Single(ResDefine.UiLevel.LevelDetailUI),
        [typeof(GuideLevelDetailUI)] = Single(ResDefine.UiLevel.GuideLevelDetailUI),
        [typeof(ChallengeDetailUI)] = Single(ResDefine.UiLevel.ChallengeDetailUI),
        [typeof(GetUserPowerUI)] = Single(ResDefine.UiLevel.GetUserPowerUI),
        [typeof(UserPowerFullUI)] = Single(ResDefine.UiLevel.UserPowerFullUI),
        [typeof(ReturnCampUI)] = Single(ResDefine.UiLevel.ReturnCampUI),
        [typeof(WorldBgUI)] = Single(ResDefine.UiWorld.WorldBgUI, isPermanent: true),
        [typeof(WorldHouseUI)] = Many(ResDefine.UiWorld.WorldHouseUI),
        [typeof(WorldHouseSpeedUI)] = Single(ResDefine.UiWorld.WorldHouseSpeedUI),
        [typeof(WorldElementUpEntryUI)] = Many(ResDefine.UiWorld.WorldElementUpEntryUI),
        [typeof(WorldElementUpgradeUI1)] = Single(ResDefine.UiWorld.WorldElementUpUI1),
        [typeof(WorldElementUpgradeUI2)] = Single(ResDefine.UiWorld.WorldElementUpUI2),
        [typeof(WorldMendEntryUI)] = Many(ResDefine.UiWorld.WorldMendEntryUI),
        [typeof(WorldMendUI)] = Single(ResDefine.UiWorld.WorldMendUI),
        [typeof(WorldJarEntryUI)] = Many(ResDefine.UiWorld.WorldJarEntryUI),
        [typeof(ActivityMainUI)] = Single(ResDefine.UiActivity.ActivityMainUI, isPermanent: true),
        [typeof(ActivityMissionProgressUI)] = Single(ResDefine.UiActivity.ActivityMissionProgressUI, isPermanent: true),
        [typeof(ActivityMissionRewardUI)] = Single(ResDefine.UiActivity.ActivityMissionRewardUI),
        [typeof(ActivityRewardUI)] = Single(ResDefine.UiActivity.ActivityRewardUI),
        [typeof(ActivitySplashUI)] = Single(ResDefine.UiActivity.ActivitySplashUI),
        [typeof(ActivityRewardDialog)] = Single(ResDefine.UiActivity.ActivityRewardDialog),
        [typeof(ActivityShopUI)] = Single(ResDefine.UiActivity.ActivityShopUI),
        [typeof(ActivityLeaderBoardUI)] = Single(ResDefine.UiActivity.ActivityLeaderBoardUI),
        [typeof(ActivityRankRewardViewUI)] = Single(ResDefine.UiActivity.ActivityRankRewardViewUI),
        [typeof(LevelMainUI)] = Single(ResDefine.UiLevel.LevelMainUI, isPermanent: true),
        [typeof(LevelGoalUI)] = Single(ResDefine.UiLevel.LevelGoalUI),
        [typeof(ChallengeLevelGoalUI)] = Single(ResDefine.UiLevel.ChallengeLevelGoalUI),
        [typeof(LevelClockUI)] = Single(ResDefine.UiLevel.LevelClockUI, isPermanent: true),
        [typeof(LevelCountDownUI)] = Single(ResDefine.UiLevel.LevelCountDownUI),
        [typeof(AddChallengeTimeUI)] = Single(ResDefine.UiLevel.AddChallengeTimeUI),
        [typeof(ExitCommonLevelUI)] = Single(ResDefine.UiLevel.ExitCommonLevelUI),
        [typeof(ExitChallengeLevelUI)] = Single(ResDefine.UiLevel.ExitChallengeLevelUI),
        [typeof(ChallengeFailUI)] = Single(ResDefine.UiLevel.ChallengeFailUI),
        [typeof(LevelVictoryUI)] = Single(ResDefine.UiLevel.LevelVictoryUI),
        [typeof(ChallengeVictoryUI)] = Single(ResDefine.UiLevel.ChallengeVictoryUI),
        [typeof(CommonLevelRewardUI)] = Single(ResDefine.UiLevel.LevelRewardUI),
        [typeof(GuideLevelRewardUI)] = Single(ResDefine.UiLevel.GuideLevelRewardUI),
        [typeof(LevelChestEntranceUI)] = Single(ResDefine.UiLevel.LevelChestEntranceUI, isPermanent: true),
        [typeof(LevelChestUI)] = Single(ResDefine.UiLevel.LevelChestUI),
        [typeof(LevelChestUnlockUI)] = Single(ResDefine.UiLevel.LevelChestUnlockUI),
        [typeof(StarChestEntranceUI)] = Single(ResDefine.UiLevel.StarChestEntranceUI, isPermanent: true),
        [typeof(StarChestUI)] = Single(ResDefine.UiLevel.StarChestUI),
        [typeof(HomeMainUI)] = Single(ResDefine.UiHome.HomeMainUI, isPermanent: true),
        [typeof(SettingUI)] = Single(ResDefine.UiHome.SettingUI),
        [typeof(RatePreUI)] = Single(ResDefine.UiHomeRate.RatePreUI),
        [typeof(RateCheckUI)] = Single(ResDefine.UiHomeRate.RateCheckUI),
        [typeof(FaceBookUI)] = Single(ResDefine.UiHomeFacebook.FaceBookUI),
        [typeof(FaceBookOKUI)] = Single(ResDefine.UiHomeFacebook.FaceBookOKUI),
        [typeof(FaceBookErrUI)] = Single(ResDefine.UiHomeFacebook.FaceBookErrUI),
        [typeof(MailUI)] = Single(ResDefine.UiHomeMail.MailUI),
        [typeof(MailDetailUI)] = Single(ResDefine.UiHomeMail.MailDetailUI),
        [typeof(BookUI)] = Single(ResDefine.UiHomeBook.BookUI),
        [typeof(ChainUI)] = Single(ResDefine.UiHomeChain.ChainUI),
        [typeof(PiggyBankUI)] = Single(ResDefine.UiHomePiggybank.PiggyBankUI),
        [typeof(PiggyBankHelpUI)] = Single(ResDefine.UiHomePiggybank.PiggyBankHelpUI),
        [typeof(GuideHeadUpUI)] = Many(ResDefine.UiGuide.GuideHeadUpUI, isPermanent: true),
        [typeof(MissionKeyUI)] = Single(ResDefine.UiHomeMission.MissionKeyUI, isPermanent: true),
        [typeof(MissionUI)] = Single(ResDefine.UiHomeMission.MissionUI, isPermanent: true),
        [typeof(DailyChestUI)] = Single(ResDefine.UiHomeDailychest.DailyChestUI, isPermanent: true),
        [typeof(DailyTaskEntryUI)] = Single(ResDefine.UiHomeDailytask.DailyTaskEntryUI, isPermanent: true),
        [typeof(DailyTaskUI)] = Single(ResDefine.UiHomeDailytask.DailyTaskUI),
        [typeof(DailyRewardUI)] = Single(ResDefine.UiHomeDailyreward.DailyRewardUI),
        [typeof(DailyRewardConfirmUI)] = Single(ResDefine.UiHomeDailyreward.DailyRewardConfirmUI),
        [typeof(WorldFogChunkNormalUI)] = Many(ResDefine.UiWorld.WorldFogChunkNormalUI, isPermanent: true),
        [typeof(WorldFogChunkMaskUI)] = Many(ResDefine.UiWorld.WorldFogChunkMaskUI),
        [typeof(WorldFogInfoUI)] = Single(ResDefine.UiWorld.WorldFogInfoUI),
        [typeof(WorldFogPaidUI)] = Single(ResDefine.UiWorld.WorldFogPaidUI),
        [typeof(WorldFogMaskGuideUI)] = Many(ResDefine.UiWorld.WorldFogMaskGuideUI),
        [typeof(AdLoadingUI)] = Single(ResDefine.UiAd.AdLoadingUI),
        [typeof(PracticeAdUI)] = Single(ResDefine.UiPractice.PracticeAdUI),
    };

    /// <summary>
    /// Passes false as the descriptor's second argument, the only place where it differs from Many.
    /// The third is false for both, so a window that needs it true can't be described through these
    /// two helpers. Leaving out isPermanent gives false: ShopUI is entered as (uri, false, false,
    /// false), while LoaderUI, which names the flag, becomes (uri, false, false, true). The
    /// arguments are bare booleans in a row, so a swapped pair would still compile.
    /// </summary>
    private static UIDescriptor Single(AssetUri uri, bool isPermanent = false) => new(uri, false, false, isPermanent);

    /// <summary>
    /// Passes true as the second argument, for windows such as toasts and the marks over world
    /// elements. This choice is independent of isPermanent: GuideHandUI, GuideHeadUpUI and
    /// WorldFogChunkNormalUI set both and become (uri, true, false, true), while ToastUI becomes
    /// (uri, true, false, false). Moving an entry between Single and Many changes only that second
    /// flag, so carry isPermanent over by hand.
    /// </summary>
    private static UIDescriptor Many(AssetUri uri, bool isPermanent = false) => new(uri, true, false, isPermanent);
}
