using OrvoFramework.Core.Event;
using OrvoFramework.Helper;
using OrvoGame.Helper;
using OrvoGame.Home;

namespace OrvoGame.UI.Level;

/// <summary>The energy on the level map, and the time to its next point.</summary>
internal sealed class PowerTip : IDisposable
{
    private const float COUNTDOWN_UPDATE_DELAY = 1;

    private readonly SceneObject _tip;
    private float _time;

    public PowerTip(SceneObject root, int sortingOrder)
    {
        UIHelper.AddCanvasLayer(root, sortingOrder);
        _tip = root.Find("BgImage")!;
        _tip.AddButton(OnClick);
        EventManager.Register<UserPowerChangedEvent>(OnPowerChanged);
        UpdateGraphic();
    }

    public void Tick(float deltaTime)
    {
        _time += deltaTime;
        if (_time <= COUNTDOWN_UPDATE_DELAY)
            return;
        _time -= COUNTDOWN_UPDATE_DELAY;
        UpdateGraphic();
    }

    public void Dispose() => EventManager.UnRegister<UserPowerChangedEvent>(OnPowerChanged);

    private static void OnClick()
    {
        if (HomeManager.GetUserPowerInfo().IsLimit())
            UIQueueHelper.Enqueue<UserPowerFullUI>("button");
        else
            UIQueueHelper.Enqueue<GetUserPowerUI>("button");
    }

    private void OnPowerChanged(UserPowerChangedEvent evt)
    {
        UpdateGraphic();
        Tween.On(_tip.Find("Icon")!).Scale(1.35f, 0.12f).Scale(1, 0.25f, Ease.OutBack);
    }

    private void UpdateGraphic()
    {
        var power = HomeManager.GetUserPowerInfo();
        var isFilling = !power.IsLimit();
        _tip.SetText("Content/PowerContent/PowerText", $"{power.Power}");
        UIHelper.SetActive(_tip, "Content/InfoContent", isFilling);
        if (isFilling)
            _tip.SetText("Content/InfoContent/CountDownText", MiscHelper.FormatDate(power.GetRemainTime()));
        var hasAd = isFilling && GameSDKManager.IsCanShowAdReward();
        if (hasAd && !UIHelper.IsActive(_tip, "AdRewardPanel"))
            Analyzer.ScrMap.ShowPowerAd(power.Power);
        UIHelper.SetActive(_tip, "AdRewardPanel", hasAd);
    }
}
