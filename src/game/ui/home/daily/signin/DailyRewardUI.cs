/*
 * Shows the round of sign-in gifts and lets the one that is due be claimed. ShowDay builds each
 * cell once on opening: the due cell gets Claim, the others open the gift's details. Claim hands
 * over to DailyRewardConfirmUI, whose answer returns to OnConfirmed. That claims through
 * DailyRewardDataHandler and closes the dialog, so the cells are not redrawn.
 */
using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.DataHandler;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Home.Daily;
using Resource;

namespace OrvoGame.UI.Home.DailyReward;

/// <summary>The two weeks of gifts for signing in.</summary>
public sealed class DailyRewardUI() : DialogUI(UIDepthMode.Top, 5)
{
    private const float ModelScale = 80;

    private readonly DailySystem _sys = HomeManager.DailySys;

    public override void OnBack()
    {
        Analyzer.DlgDailyReward.ClickClose();
        base.OnBack();
    }

    /// <summary>The last day of a week, counted from 0.</summary>
    internal static bool IsSpecial(int day) => day is 6 or 13;

    protected override void OnOpen(object?[] paramsList)
    {
        this.AddButton("Dialog/CloseButton", OnBack);
        for (var day = 0; day < Configure.DailyReward.ROUND; day++)
            ShowDay(FindChild($"Dialog/Rewards/Reward{day}")!, day);
        Analyzer.DlgDailyReward.Show(_sys.GetDailyRewardClaimDayCount() + 1, _sys.GetDailyRewardReward());
    }

    private void ShowDay(SceneObject cell, int day)
    {
        // With next at 3, days 0 to 2 are marked as claimed, day 3 is the one that may be due, and
        // the rest lie ahead.
        var (reward, next) = (DailySystem.GetDailyReward(day), _sys.GetDailyRewardClaimIndex());
        cell.SetText("Text", $"{day + 1}");
        UIHelper.SetActive(cell, "Claimed", day < next);
        // A live worker is made only for a gift not yet claimed. Claimed ones, and gifts that are
        // no worker, pass null and show the icon.
        var model = day >= next && WorldHelper.IsNpc(reward) ? $"npc_{reward}" : null;
        var picture = GiftPicture.Show(cell, reward, model, ModelScale);
        if (IsSpecial(day) && _sys.GetDailyRewardClaimDayCount() <= day)
            MiscHelper.PlayParticleSfxBack(picture, ResDefine.SfxEffDailySpecial.EffDailySpecial, isLoop: true);
        // The next day in line also lands here while it can't be claimed yet, so a tap on it shows
        // details.
        if (day != next || !_sys.IsDailyRewardCanClaim())
        {
            ElementDetailHelper.AddClickEvent(cell, reward);
            return;
        }
        UIHelper.SetActive(cell, "Today", true);
        var glow = IsSpecial(day) ? ResDefine.SfxHome.EffDailyRewardClaimU2 : ResDefine.SfxHome.EffDailyRewardClaimU1;
        SfxManager.PlayParticleSfx(cell, glow, isLoop: true);
        cell.AddButton(Claim);
    }

    private void Claim()
    {
        // Asked again at the tap, because the cell was built on opening and the state may have
        // changed since.
        if (!_sys.IsDailyRewardCanClaim())
            return;
        // The number of gifts claimed before is also today's place counted from 0: after 6 claims
        // today is day 6, which IsSpecial accepts.
        var (claimed, reward) = (_sys.GetDailyRewardClaimDayCount(), _sys.GetDailyRewardReward());
        Analyzer.DlgDailyReward.Click(claimed + 1, reward);
        UIManager.OpenUI<DailyRewardConfirmUI>(reward, (Action<bool>)OnConfirmed, claimed);
    }

    private void OnConfirmed(bool isDouble)
    {
        DailyRewardDataHandler.ClaimReward(isDouble);
        UIQueueHelper.Close(this);
    }
}
