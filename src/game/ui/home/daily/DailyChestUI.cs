/*
 * Runs the chest of the home scene, which is either counting down or ready to collect. RefreshInfo
 * picks the look from DailySystem, OnTick keeps the countdown moving, and
 * DailyChestStateChangedEvent brings the switch to ready. A tap goes to OnBoxClick, which claims
 * through DailyChestDataHandler and then refreshes. The whole stays hidden until OpenDailyChest is
 * unlocked, when OnInstruction reveals it with an animation.
 */
using OrvoFramework.Core.Event;
using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.Config;
using OrvoGame.Data.Instruction;
using OrvoGame.DataHandler;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Home.Daily;
using OrvoGame.Player;
using Resource;

namespace OrvoGame.UI.Home.Daily;

/// <summary>The raft in the bay: a countdown, and then a chest to take.</summary>
public sealed class DailyChestUI : SceneUI
{
    private const string Box = "Content/BoxImage";
    private const string Tap = "Content/TimeBar/Tap";
    private const string EffectPoint = "Content/BoxEffectPoint";
    private const string TimeText = "Content/TimeBar/TimeText";
    private const string AnimationShowName = "dailychest_show";
    private const string AnimationIdleName = "dailychest_idle";
    /// <summary>
    /// Half the side of the square around the bar that OnTick tests against the camera's view, in
    /// world units.
    /// </summary>
    private const float HalfBar = 1.25f;

    private readonly DailySystem _sys = HomeManager.DailySys;
    private Slider _timeBar = null!;
    private LoopEffect[] _glows = [];

    private static bool IsUnlocked =>
        InstructionDataManager.Instance.GetCapacityState(InstructionActionType.OpenDailyChest);

    protected override void OnOpen(object?[] paramsList)
    {
        _timeBar = GetComponent<Slider>("Content/TimeBar")!;
        // The box sits one layer above the effect point, so the glow and the collect effect stay
        // behind it.
        UIHelper.AddCanvasLayer(FindChild(EffectPoint), UIManager.WorldOrder + 1);
        UIHelper.AddCanvasLayer(FindChild(Box), UIManager.WorldOrder + 2);
        UIHelper.AddCanvasLayer(_timeBar.Object, UIManager.WorldOrder + 1);
        this.AddButton(Box, OnBoxClick);
        this.AddButton(Tap, OnBoxClick);
        FindChild(Tap)!.GetOrAdd<MouseLight>().Part = _timeBar.Object;
        var point = FindChild(EffectPoint)!;
        _glows = [new(point, ResDefine.SfxHome.EffCommonReminderU1), new(point, ResDefine.SfxHome.EffCommonReminderU2)];
        SfxManager.PlayParticleSfx(FindChild("Content/SfxLeftPoint"), ResDefine.SfxHome.EffElementDaily, true);
        SfxManager.PlayParticleSfx(FindChild("Content/SfxRightPoint"), ResDefine.SfxHome.EffElementDaily, true);
        Listen<DailyChestStateChangedEvent>(OnStateChanged);
        Listen<InstructionEvent>(OnInstruction);
    }

    protected override void OnShow()
    {
        RefreshInfo();
        SetActive(IsUnlocked);
    }

    /// <summary>Out of sight the countdown rests.</summary>
    protected override void OnTick(float deltaTime)
    {
        // A bar at (10, 4) gives a square from (8.75, 2.75) to (11.25, 5.25). Skipped ticks lose
        // nothing, because ShowTime reads the seconds left from the system and does not count by
        // itself. Once the chest is ready the tick must keep off, or it would overwrite the text
        // and full bar set by ShowChest.
        var middle = _timeBar.Object.Position.AsVector2();
        var bar = Rect.FromCorners(middle - new Vector2(HalfBar), middle + new Vector2(HalfBar));
        if (!_sys.IsDailyChestReady() && Host.Camera!.VisibleArea.Overlaps(bar))
            ShowTime();
    }

    private void OnStateChanged()
    {
        // Only the turn to ready is handled here. The way back to the countdown after a claim is
        // drawn by OnBoxClick.
        if (_sys.IsDailyChestReady())
            RefreshInfo();
    }

    private void RefreshInfo()
    {
        var isReady = _sys.IsDailyChestReady();
        SetActive(Box, isReady);
        SetActive(Tap, isReady);
        Array.ForEach(_glows, glow => glow.Show(isReady));
        SetActive("Content/TimeText/Image", !isReady);
        SetActive("Content/TimeBar/Clock", !isReady);
        if (isReady)
        {
            ShowChest();
            return;
        }
        ShowTime();
    }

    private void ShowTime()
    {
        var seconds = _sys.GetDailyChestCountSeconds();
        // The bar fills as the wait runs out: with a dailyChestTime of 600 and 150 seconds left it
        // stands at 1 - 0.25 = 0.75. The clamp keeps it between 0 and 1 when the seconds are
        // negative or exceed the full wait.
        _timeBar.Value = 1 - Math.Clamp((float)seconds / ConfigManager.CoreData.dailyChestTime, 0, 1);
        this.SetCountdown(TimeText, seconds);
    }

    private void ShowChest()
    {
        Analyzer.ActDailyChest.Status(_sys.GetDailyChestBoxIndex(), _sys.GetDailyChestCountSeconds());
        this.SetSprite(
            Box, _sys.IsDailyChestBig() ? Configure.Map.DailyChestBox2Uri : Configure.Map.DailyChestBox1Uri);
        this.SetText(TimeText, Lang.Get(TextId.ChestNumber, _sys.GetDailyChestBoxIndex()));
        _timeBar.Value = 1;
    }

    private void OnBoxClick()
    {
        // Read before the claim, so that the report names the chest that was taken even if
        // claiming moves the index on.
        var index = _sys.GetDailyChestBoxIndex();
        // A refused claim leaves the look as it is, with no report, effect or event.
        if (!DailyChestDataHandler.GetReward())
            return;
        Analyzer.ActDailyChest.Collect(index);
        RefreshInfo();
        SfxManager.PlayParticleSfx(FindChild(EffectPoint), ResDefine.SfxHome.EffDailytradeCollect);
        AudioManager.PlaySound(Configure.Audio.Home.DailyChestRewardUri);
        EventManager.SendGuarded<DailyChestCollectEvent>();
    }

    private void OnInstruction(InstructionEvent evt)
    {
        // A chest already on show ignores the instruction, so the reveal does not play over it.
        if (evt.ActionType != InstructionActionType.OpenDailyChest || UITransform.ActiveSelf)
            return;
        SetActive(IsUnlocked);
        var content = FindChild("Content")!;
        var clips = content.Get<ClipPlayer>()!;
        SfxManager.PlayParticleSfx(UITransform, ResDefine.SfxHome.EffDailytradeSite);
        clips.Play(AnimationShowName);
        // Drops a wait left from an earlier reveal, which would otherwise cut the new show clip
        // short by starting the idle one.
        Tween.StopAll(content);
        Tween.On(content).Wait(clips.LengthOf(AnimationShowName)).Call(() => clips.Play(AnimationIdleName));
    }
}
