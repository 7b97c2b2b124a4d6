/*
 * Shows one tutorial goal until it is reached and cheered. Opening fills in picture and texts and
 * starts the drop-in clip. Finish notes that the goal is reached and tries to cheer; each tick
 * tries again until the cheer may start. The cheer is a timed sequence that plays the praise,
 * fades the banner out, closes it and runs the callback. Finish needs an opened window, as the
 * clip player is fetched there.
 */
using OrvoFramework.Core.Motion;
using OrvoFramework.Game;
using OrvoGame.Helper;
using OrvoGame.World.Mission;
using Resource;

namespace OrvoGame.UI.Guide;

/// <summary>The banner with the tutorial's next goal. A tap on it shows where to get on.</summary>
public sealed class GuideHeadUpUI() : BaseUI(UIDepthMode.Bottom, 1)
{
    private const float CLICK_GUIDE_INTERVAL = 3;
    private const string ANIM_FADE_IN = "guideheadup_fade_in";
    private const string ANIM_FADE_OUT = "guideheadup_fade_out";
    private const string ANIM_PRAISE_SHOW = "guideheadup_finish";
    private const float LevelGoalHeight = 100;

    private ClipPlayer _animation = null!;
    private MissionInfo? _goal;
    /// <summary>
    /// Minus infinity lets the first tap through, however early it comes.
    /// </summary>
    private double _lastClickGuideTime = double.NegativeInfinity;
    private Action? _finishCallback;
    private bool _isCheering;

    /// <summary>The goal is reached, and the banner will close by itself.</summary>
    public bool IsFinish { get; private set; }

    /// <summary>Cheers once it has dropped in and the first worker is greeted; then closes and calls back.</summary>
    public void Finish(Action? callback)
    {
        // A second call is ignored, along with its callback.
        if (IsFinish)
            return;
        (IsFinish, _finishCallback) = (true, callback);
        CheerWhenSeen();
    }

    /// <summary>
    /// Parameters in order: effect name, text id, praise id, and the mission to jump to, or null.
    /// </summary>
    protected override void OnOpen(object?[] paramsList)
    {
        this.SetText("Target/Text", Lang.Get((int)paramsList[1]!));
        this.SetText("PraiseText", Lang.Get((int)paramsList[2]!));
        _goal = (MissionInfo?)paramsList[3];
        ShowPicture((string)paramsList[0]!);
        if (WorldHelper.IsLevelWorld())
            UIRectTransform.AnchoredPosition -= new Vector2(0, LevelGoalHeight);
        _animation = GetComponent<ClipPlayer>()!;
        _animation.Play(ANIM_FADE_IN);
        AddClickEventToChild("Target", OnClickOperate, Configure.Audio.ClickUri);
    }

    protected override void OnTick(float deltaTime) => CheerWhenSeen();

    private void ShowPicture(string effect)
    {
        var holder = FindChild("Target/Operate");
        if (effect.Length == 0)
            SfxManager.PlayParticleSfx(holder, ResDefine.SfxLevel.EffStarShining, isLoop: true);
        else
            holder.AddCell(Configure.Guide.GetEffGuideTarget(effect));
    }

    private void OnClickOperate()
    {
        // Drops a tap that comes less than 3 seconds of real time after the last accepted one: a
        // tap at second 10 blocks those before 13.
        if (Host.Clock.RealSeconds - _lastClickGuideTime < CLICK_GUIDE_INTERVAL)
            return;
        _lastClickGuideTime = Host.Clock.RealSeconds;
        if (_goal is not null)
            MissionGuideHelper.JumpToAny(_goal, "guide");
    }

    private void CheerWhenSeen()
    {
        // Waits for the drop-in clip to end and for GuideNewNpcShowUI to close. _isCheering keeps
        // the ticks during the praise from starting a second sequence.
        if (!IsFinish || _isCheering || _animation.IsPlaying || UIManager.IsOpened<GuideNewNpcShowUI>())
            return;
        _isCheering = true;
        SetActive("Target/Check", true);
        SetActive("RayCastMask", true);
        SetActive("PraiseText", true);
        SfxManager.PlayParticleSfx(FindChild("Target"), ResDefine.SfxEffGuideFinishguide.EffGuideFinishguide);
        AudioManager.PlaySound(Configure.Audio.Home.MissionCompleteUri);
        _animation.Play(ANIM_PRAISE_SHOW);
        ExecuteMotion(MotionHelper.Sequence()
            .Wait(_animation.LengthOf(ANIM_PRAISE_SHOW))
            .Callback(() => _animation.Play(ANIM_FADE_OUT))
            .Wait(_animation.LengthOf(ANIM_FADE_OUT))
            .Callback(Leave)
            .Flush());
    }

    private void Leave()
    {
        // If the banner was closed meanwhile, the callback is not run; otherwise closing comes
        // first, then the callback.
        if (IsClosed)
            return;
        UIManager.CloseUI(this);
        _finishCallback?.Invoke();
    }
}
