/*
 * Opens and closes the folder's content and hides the whole folder when no child of the content is
 * active. NavigationVisibleChangeEvent leads to CheckShow, which applies the stored fold state at
 * once; the button leads to FoldSwitch with the state reversed and animated. Both end in Unfold,
 * which drives background height, content alpha and dot alpha from one value between 0 and 1.
 */
using OrvoFramework.Helper;
using OrvoGame.Home;
using OrvoGame.Player;

namespace OrvoGame.UI;

/// <summary>Folds the features of the camp in and out. It is there while one of them is.</summary>
public sealed class NavigationFolderNode : NavigationBaseNode
{
    private const float FoldTime = 0.15f;

    private readonly SceneObject _content;
    private readonly CanvasGroup _group;
    private readonly NavigationFolderBg _folderBg;
    private readonly CanvasGroup _dot;
    private bool _isOpen = true;

    public NavigationFolderNode(SceneObject master)
        : base(master)
    {
        _content = master.Find("Content")!;
        _group = _content.Get<CanvasGroup>()!;
        _folderBg = master.Find("BgImage")!.Get<NavigationFolderBg>()!;
        _dot = master.Find("RedDot")!.GetOrAdd<CanvasGroup>();
        master.Find("FoldButton").AddButton(() => FoldSwitch(!_isOpen, isAnim: true));
        Handlers.On<NavigationVisibleChangeEvent>(CheckShow);
    }

    /// <summary>Once for each visit to the camp.</summary>
    private static void ReportOpened()
    {
        // FoldSwitch comes here whenever it leaves the folder open, also after an entry has merely
        // changed; the stored flag lets one report through until it is 0 again.
        if (Host.Preferences.GetInt(PlayerPrefsKey.FolderOpen, 0) != 0)
            return;
        if (HomeManager.IsFirstPurchaseShow())
            Analyzer.ScrCamp.ShowChargeBundle(Configure.IAP.FIRST_PURCHASE_ID, -1);
        // The remainder is turned into a day counted from 1: with a cycle of 7, game day 6 gives 7
        // and game day 7 gives 1.
        Analyzer.ScrCamp.ShowDailyBundle(
            PlayerManager.GetVersionInfo().GetGameDay() % Configure.Home.DAILY_CHARGE_CYCLE_DAYS + 1,
            HomeManager.DailyChargeSys.GetDailyChargeList());
        if (HomeManager.IsDailyRewardShow())
            Analyzer.ScrCamp.ShowDailyReward(
                HomeManager.DailySys.GetDailyRewardClaimDayCount() + 1, HomeManager.DailySys.GetDailyRewardReward());
        if (HomeManager.IsMailShow() && HomeManager.MailSys is var mail)
            Analyzer.ScrCamp.ShowMail(mail.GetCountOfUnreadMail(), mail.GetCountOfReadMail());
        if (HomeManager.IsPiggyBankShow() && HomeManager.PiggyBankSys is var bank)
            Analyzer.ScrCamp.ShowPiggyBank(
                bank.GetBankID(), bank.GetCurrentStage(), bank.GetMaxStage(), bank.GetLocalPrice(),
                bank.GetCountDown());
        Host.Preferences.Set(PlayerPrefsKey.FolderOpen, 1);
    }

    private void CheckShow(NavigationVisibleChangeEvent message)
    {
        var hasEntry = false;
        for (var i = 0; i < _content.ChildCount; i++)
            hasEntry |= _content.Child(i).ActiveSelf;
        Master.SetActive(hasEntry);
        if (hasEntry)
            FoldSwitch(_isOpen, isAnim: false);
    }

    private void FoldSwitch(bool isOpen, bool isAnim)
    {
        _isOpen = isOpen;
        UIHelper.SetActive(Master, "FoldButton/Open", !isOpen);
        UIHelper.SetActive(Master, "FoldButton/Close", isOpen);
        _content.SetActive(isOpen);
        // A tween still under way would go on writing its old values over the new state.
        Tween.StopAll(_content);
        // Starts from the present HValue, so a press halfway, say at 0.4, goes on from there
        // without a jump.
        if (isAnim)
            Tween.On(_content).Value(() => _folderBg.HValue, Unfold, isOpen ? 1 : 0, FoldTime);
        else
            Unfold(isOpen ? 1 : 0);
        if (isOpen)
            ReportOpened();
    }

    /// <summary>Open, it shows the dots that its own stands for.</summary>
    private void Unfold(float part)
    {
        _folderBg.HValue = _group.Alpha = part;
        _dot.Alpha = 1 - part;
    }
}
