/*
 * Shows one line in the middle of the screen; its motion ends in OnBack, which closes it and asks
 * ToastHelper for the next that waits.
 */
using OrvoFramework.Core.Motion;
using OrvoFramework.Game;

namespace OrvoGame.UI;

/// <summary>A line in the middle of the screen. At its end the next one follows.</summary>
public sealed class ToastUI() : BaseUI(UIDepthMode.Top, 20)
{
    private Action? _callback;

    public override void OnBack()
    {
        // Closes before the next opens, so that two lines don't stand over each other.
        UIManager.CloseUI(this);
        ToastHelper.ShowAtOnce();
    }

    protected override void OnOpen(object?[] paramsList)
    {
        this.SetText("Value", (string)paramsList[0]!);
        _callback = (Action?)paramsList[1];
        ExecuteMotion(MotionHelper.Sequence()
            .Scale(0.1f, new Vector3(1.2f, 1.2f, 1), false)
            .Scale(0.15f, Vector3.One, false)
            .Wait(0.6f)
            .BeginParallel().Move(0.35f, new Vector3(0, 50, 0), true).FadeOut(0.25f).EndParallel()
            .Callback(OnBack)
            .Flush());
    }

    /// <summary>
    /// Hangs on the close and not on the motion's end, so a toast cut short by ToastHelper.Clear
    /// calls back too.
    /// </summary>
    protected override void OnClose() => _callback?.Invoke();
}
