/*
 * Keeps the energy display on the level map current. The map passes on its ticks and the power
 * event; both lead to UpdateGraphic, which reads the energy afresh from HomeManager, so no copy is
 * held here. A tap queues one of two windows, depending on whether the energy is at its limit.
 */
using OrvoFramework.Core.Async.Timer;
using OrvoFramework.Helper;
using OrvoGame.Home;

namespace OrvoGame.UI.Level;

/// <summary>The energy on the level map, and the time to its next point.</summary>
internal sealed class PowerTip
{
    private readonly SceneObject _tip;
    private readonly Metronome _second = new();

    public PowerTip(SceneObject root, int sortingOrder)
    {
        UIHelper.AddCanvasLayer(root, sortingOrder);
        _tip = root.Find("BgImage")!;
        _tip.AddButton(OnClick);
        UpdateGraphic();
    }

    /// <summary>
    /// The countdown runs on without any event, so it is redrawn at each beat of the metronome.
    /// </summary>
    public void Tick(float deltaTime)
    {
        if (_second.Tick(deltaTime))
            UpdateGraphic();
    }

    public void OnPowerChanged()
    {
        UpdateGraphic();
        Tween.On(_tip.Find("Icon")!).Scale(1.35f, 0.12f).Scale(1, 0.25f, Ease.OutBack);
    }

    private static void OnClick()
    {
        if (HomeManager.GetUserPowerInfo().IsLimit())
            UIQueueHelper.Enqueue<UserPowerFullUI>("button");
        else
            UIQueueHelper.Enqueue<GetUserPowerUI>("button");
    }

    private void UpdateGraphic()
    {
        var power = HomeManager.GetUserPowerInfo();
        var isFilling = !power.IsLimit();
        _tip.SetText("Content/PowerContent/PowerText", $"{power.Power}");
        UIHelper.SetActive(_tip, "Content/InfoContent", isFilling);
        if (isFilling)
            _tip.SetCountdown("Content/InfoContent/CountDownText", power.GetRemainTime());
        var hasAd = isFilling && GameSDKManager.IsCanShowAdReward();
        // The panel's old state is read before it is set below, so the offer is reported once for
        // each appearance and not on every redraw.
        if (hasAd && !UIHelper.IsActive(_tip, "AdRewardPanel"))
            Analyzer.ScrMap.ShowPowerAd(power.Power);
        UIHelper.SetActive(_tip, "AdRewardPanel", hasAd);
    }
}
