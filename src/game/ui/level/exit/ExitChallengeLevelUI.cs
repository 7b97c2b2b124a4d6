/*
 * Puts two offers, more time and the shop, between the player and the way out of a challenge. Each
 * button closes the dialog and reports the counts of the record with the time left. Quitting does
 * not leave the level yet: it queues ExitCommonLevelUI, which holds the actual ways out. When the
 * shop count is 0, the shop parts are hidden and the time offer is moved to stand alone.
 */
using OrvoFramework.Game;
using OrvoGame.Level;
using OrvoGame.Player;
using OrvoGame.UI.Shop;

namespace OrvoGame.UI.Level;

/// <summary>Offers help before it lets the player out of a challenge.</summary>
public sealed class ExitChallengeLevelUI() : DialogUI(UIDepthMode.Top, 2)
{
    private readonly LevelMapItemInfo _record = LevelManager.GetCurrentMapItemInfo()!;
    /// <summary>
    /// Set once on opening and not counted down, so the reports carry the time at which the dialog
    /// appeared.
    /// </summary>
    private int _leftTime;

    public override void OnBack()
    {
        UIQueueHelper.Close(this);
        Analyzer.DlgChallengeLevelQuit.ClickClose(_record.PassCount, _record.PlayCount, _leftTime);
    }

    protected override void OnOpen(object?[] paramsList)
    {
        _leftTime = (int)paramsList[0]!;
        this.AddButton("Dialog/QuitButton", OnQuitButtonClick);
        this.AddButton("Dialog/AddTimeButton", OnButtonAddTimeClick);
        this.AddButton("Dialog/GoShopButton", OnButtonGoShopClick);
        this.AddButton("Dialog/CloseButton", OnBack);
        if (PlayerManager.ShopSys.GetShopCount() == 0)
            ShowTimeAlone();
    }

    private void ShowTimeAlone()
    {
        foreach (var part in new[] { "Shop", "GoShopText", "GoShopButton" })
            SetActive($"Dialog/{part}", false);
        // UnitY is (0, 1), so the product clears x and keeps y: (-150, 40) becomes (0, 40).
        foreach (var part in new[] { "Time", "AddTimeText", "AddTimeButton" })
            FindChild($"Dialog/{part}")!.AddRect().AnchoredPosition *= Vector2.UnitY;
    }

    private void OnQuitButtonClick()
    {
        UIQueueHelper.Enqueue<ExitCommonLevelUI>();
        UIQueueHelper.Close(this);
        Analyzer.DlgChallengeLevelQuit.ClickQuit(_record.PassCount, _record.PlayCount, _leftTime);
    }

    private void OnButtonAddTimeClick()
    {
        // The click is reported for this dialog and for the level screen. The time dialog follows
        // only if the running controller is a ChallengeLevel.
        Analyzer.DlgChallengeLevelQuit.ClickAddTime(_record.PassCount, _record.PlayCount, _leftTime);
        Analyzer.ScrLevel.ClickAddTime(_leftTime);
        (LevelManager.LevelController as ChallengeLevel)?.ShowAddChallengeTimeDlg("back");
        UIQueueHelper.Close(this);
    }

    private void OnButtonGoShopClick()
    {
        UIQueueHelper.Close(this);
        Analyzer.DlgChallengeLevelQuit.ClickShop(_record.PassCount, _record.PlayCount, _leftTime);
        UIManager.OpenUI<ShopUI>("back");
    }
}
