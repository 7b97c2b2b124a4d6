/*
 * Counts an offer down second by second in the saved ClickRemain and shows the time left above the
 * element. OnPushLayer brings the saved value to the display, Tick lowers it, and at zero the
 * fission replaces or removes the element. A successful purchase of the same bundle removes it
 * earlier.
 */
using OrvoFramework.Core.Async.Timer;
using OrvoFramework.Extend;
using OrvoGame.Config;
using OrvoGame.Player.IAP;
using OrvoGame.UI;
using OrvoGame.UI.World;
using OrvoGame.World.Element.Entity;

namespace OrvoGame.World.Element;

/// <summary>An offer that lies on the map until it is bought or its time is up.</summary>
public sealed class ElementBundleBoxEntity : ElementMainEntity
{
    private readonly Metronome _second = new(isDue: true);
    private WorldCountDownUI? _countDownUi;

    public ElementBundleBoxEntity(
        string name, SceneObject trans, ElementLayer layer, ElementInfo info, WorldLocation location)
        : base(name, trans, layer, info, location)
    {
        Bundle = Cfg.Params.ToInt();
        CountDownTime = ConfigManager.Fission[ElementID]!.ClickLimits![0];
        _events.On<IAPPurchasesEvent>(OnPurchase);
    }

    public int Bundle { get; }

    /// <summary>The whole time of the offer, in seconds.</summary>
    public int CountDownTime { get; }

    public void SetRemainValue(int value)
    {
        Info.ClickRemain = value;
        // While the land is locked the value is only stored; OnPushLayer calls this again at the
        // unlock and opens the display then.
        if (IsUnlocked)
            _countDownUi ??= SceneHelper.OpenUI<WorldCountDownUI>(this, new Vector3(0, 1.5f, 0), CountDownTime);
        _countDownUi?.RefreshInfo(value);
    }

    public override void OnPushLayer(bool isNew, bool fromMerge) => SetRemainValue(Info.ClickRemain);

    public override void Tick(float deltaTime)
    {
        if (!IsAlive || !IsUnlocked)
            return;
        base.Tick(deltaTime);
        // The base tick runs the fission, which may already have removed the element, so IsAlive
        // is asked again.
        if (IsAlive && _second.Tick(deltaTime))
            SetRemainValue(Math.Max(Info.ClickRemain - 1, 0));

        if (Info.ClickRemain > 0)
            return;
        // Must come before DeleteFission, since a disposed fission ignores OnFissure and the
        // element would stay.
        Fission?.OnFissure();
        DeleteFission();
    }

    public override void Dispose()
    {
        SceneHelper.CloseUI(_countDownUi);
        _countDownUi = null;
        base.Dispose();
    }

    private void OnPurchase(IAPPurchasesEvent evt)
    {
        // A charge without a config line gives null here, which matches no bundle.
        if (evt.Success && ConfigManager.Charge[evt.ChargeID]?.RewardID == Bundle)
            PopSelf();
    }
}
