using OrvoFramework.Core.Motion;
using OrvoFramework.Game;

namespace OrvoGame.UI;

/// <summary>Large words that come and go slowly. Cleared away before its time, it doesn't call back.</summary>
public sealed class ToastBigUI() : BaseUI(UIDepthMode.Top, 1)
{
    private Action? _callback;

    /// <summary>Somebody may be waiting for its end.</summary>
    public override void OnBack()
    {
        if (IsClosed)
            return;
        UIManager.CloseUI(this);
        _callback?.Invoke();
    }

    protected override void OnOpen(object?[] paramsList)
    {
        this.SetText("Value", (string)paramsList[0]!);
        UIRectTransform.AnchoredPosition = (Vector2)paramsList[1]!;
        _callback = (Action?)paramsList[3];
        ExecuteMotion(MotionHelper.Sequence()
            .FadeIn(2).Wait((float)paramsList[2]!).FadeOut(1).Wait(0.15f).Callback(OnBack).Flush());
    }
}
