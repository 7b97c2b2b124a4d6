/*
 * Shows a challenge's remaining time as a countdown and a coloured bar. OnOpen takes the total and
 * a callback, then draws the full clock; after that UpdateTime has to be called with each new
 * time. When the bar turns red the bell rings and the add button appears, and a click on either
 * button or bar runs the callback if time is short.
 */
using OrvoFramework.Game;
using OrvoGame.Helper;
using OrvoGame.Level;

namespace OrvoGame.UI.Level;

/// <summary>The time left in a challenge. Towards the end it rings, and offers more.</summary>
public sealed class LevelClockUI() : BaseUI(UIDepthMode.Normal, 0)
{
    private const float THRESHOLD_YELLOW = 0.3f;
    private const float THRESHOLD_RED = 0.15f;
    private const string RED_PROGRESS_IMG = "ui_main_bar9_3";
    private const string YELLOE_PROGRESS_IMG = "ui_main_bar9_2";
    private const string GREE_PROGRESS_IMG = "ui_main_bar9_1";
    private const string Bar = "ClockPanel/Progress";
    private const string AddTimeButton = "ClockPanel/AddTimeButton";

    private int _totalTime;
    /// <summary>
    /// Starts at -1 so that the first UpdateTime isn't taken for a repeat, not even with 0.
    /// </summary>
    private int _curTime = -1;
    private string? _curProgressImage;
    private Action? _callback;

    /// <summary>
    /// The cast avoids whole-number division: 45 of 60 gives 0.75, not 0. The clamp keeps the bar
    /// full if the time left exceeds the total.
    /// </summary>
    private float Share => Math.Clamp((float)_curTime / _totalTime, 0, 1);

    /// <summary>Only then more time is for sale.</summary>
    private bool IsShort => Share <= THRESHOLD_RED;

    /// <param name="time">Whole seconds left.</param>
    public void UpdateTime(int time)
    {
        if (time == _curTime)
            return;
        _curTime = time;
        this.SetCountdown("ClockPanel/TimeText", time);
        GetComponent<MaskedProgress>(Bar)!.Progress = Share;
        // Of 100 seconds, 31 and more are green, 30 down to 15 yellow, and 14 and less red.
        var isRed = Share < THRESHOLD_RED;
        var image = isRed ? RED_PROGRESS_IMG : Share <= THRESHOLD_YELLOW ? YELLOE_PROGRESS_IMG : GREE_PROGRESS_IMG;
        // The rest runs only when the colour changes, so the bell starts once on turning red, not
        // every second, and stops once if added time lifts the bar out of it.
        if (image == _curProgressImage)
            return;
        _curProgressImage = image;
        this.SetSprite(Bar + "/Mask/Fill", WorldHelper.FormatMainUri(image));
        SetActive(AddTimeButton, isRed);
        Ring(isRed);
    }

    protected override void OnOpen(object?[] paramsList)
    {
        _totalTime = (int)paramsList[0]!;
        _callback = (Action?)paramsList[1];
        this.AddButton(AddTimeButton, OnAddClick);
        AddClickEventToChild(Bar, OnAddClick, Configure.Audio.ClickUri);
        FindChild(Bar)!.GetOrAdd<MouseLight>().Answers = () => IsShort;
        UpdateTime(_totalTime);
        Listen<LevelDefeatEvent>(OnLevelDefeat);
    }

    private void OnLevelDefeat() => Ring(false);

    private void OnAddClick()
    {
        if (IsShort)
            _callback?.Invoke();
    }

    private void Ring(bool rings)
    {
        var icon = FindChild("ClockPanel/IconImage")!;
        if (rings)
        {
            icon.Get<ClipPlayer>()!.Play("ring");
            AudioManager.PlaySound(Configure.Audio.Level.BuyTime);
            return;
        }
        // Stopping can leave the icon in mid-swing, so its angle and scale are put back.
        icon.Get<ClipPlayer>()!.Stop();
        icon.LocalAngle = 0;
        icon.LocalScale = Vector3.One;
    }
}
