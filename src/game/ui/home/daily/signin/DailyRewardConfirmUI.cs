/*
 * Asks how today's gift is to be taken and passes the answer on, without granting anything itself.
 * The claim button leads to OnClaimClick, and the ad button through GameSDKManager to OnAdClosed.
 * Both end in Confirm, which closes the dialog and calls back. DailyRewardUI supplies that
 * callback and makes the claim in it.
 */
using GameSDK;
using OrvoFramework.Game;
using OrvoGame.Helper;
using Resource;

namespace OrvoGame.UI.Home.DailyReward;

/// <summary>
/// Today's gift, to take as it is or doubled by an ad. Opened with its id, a callback that is told whether it is
/// doubled, and the number of gifts claimed before.
/// </summary>
public sealed class DailyRewardConfirmUI() : BaseUI(UIDepthMode.Top, 10)
{
    private const string AdButton = "Dialog/AdButton";
    private const string AdSource = Analyzer.AD.From.DailyReward;
    private const float ModelScale = 100;

    private int _elementID;
    private Action<bool> _callBack = null!;
    private int _day;

    protected override void OnOpen(object?[] paramsList)
    {
        (_elementID, _callBack, _day) = ((int)paramsList[0]!, (Action<bool>)paramsList[1]!, (int)paramsList[2]!);
        // On the last day of a week a worker is asked for by name, such as daily_npc_42 for id 42,
        // and GiftPicture falls back to the icon if there is no such template. Other days pass
        // null and get the icon directly.
        var (model, light) = DailyRewardUI.IsSpecial(_day)
            ? ($"daily_npc_{_elementID}", ResDefine.SfxEffDailyReward.EffDailyRewardU2)
            : (null, ResDefine.SfxEffDailyReward.EffDailyRewardU1);
        var picture = GiftPicture.Show(FindChild("Dialog/Reward")!, _elementID, model, ModelScale);
        MiscHelper.PlayParticleSfxBack(picture, light, isLoop: true);
        this.SetText("Dialog/RewardName", WorldHelper.GetElementOrNpcName(_elementID));
        // Only the state on opening. OnAdStateChanged keeps the button in step afterwards.
        SetActive(AdButton, GameSDKManager.IsCanShowAdReward());
        this.AddButton(AdButton, () => GameSDKManager.ShowRewardAd(AdSource, OnAdClosed));
        this.AddButton("Dialog/ClaimButton", OnClaimClick);
        Listen<AdRewardStateChangeEvent>(OnAdStateChanged);
        Analyzer.DlgDailyRewardShow.Show(_day + 1, _elementID);
    }

    protected override void OnPlayOpenAnimation(Action callback) => DialogMotion.PopUp(FindChild("Dialog")!, callback);

    private void OnAdStateChanged(AdRewardStateChangeEvent evt) => SetActive(AdButton, evt.IsReady);

    private void OnClaimClick()
    {
        Analyzer.DlgDailyRewardShow.ClickClaim(_day + 1, _elementID);
        Confirm(isDouble: false);
    }

    private void OnAdClosed(bool isWatched)
    {
        Analyzer.DlgDailyRewardShow.ClickAd(_day + 1, _elementID, isWatched);
        // An ad left early is reported but settles nothing: the dialog stays open, and the gift
        // can still be claimed plain.
        if (!isWatched)
            return;
        Analyzer.AD.Reward.RewardElement(AdSource, _elementID);
        Confirm(isDouble: true);
    }

    private void Confirm(bool isDouble)
    {
        // Closes first, because the callback goes on to close the opener too.
        UIManager.CloseUI(this);
        AudioManager.PlaySound(Configure.Audio.Home.MissionClaimUri);
        _callBack(isDouble);
    }
}
