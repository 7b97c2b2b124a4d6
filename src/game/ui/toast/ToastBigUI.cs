using OrvoFramework.Core.Motion;
using OrvoFramework.Game;

namespace OrvoGame.UI;

/// <summary>Large words that spring up and fade slowly. Cleared away before its time, it doesn't call back.</summary>
public sealed class ToastBigUI() : BaseUI(UIDepthMode.Top, 1)
{
    private const float ComeTime = 2;
    private const float FadeInTime = 0.15f;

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
        var words = FindChild("Value")!;
        words.LocalScale = new Vector3(0.3f);
        Tween.On(words).Scale(1, 0.4f, Ease.OutBack).Scale(1.06f, ComeTime, Ease.Linear);
        ExecuteMotion(MotionHelper.Sequence()
            .FadeIn(FadeInTime).Wait(ComeTime - FadeInTime + (float)paramsList[2]!)
            .FadeOut(1).Wait(0.15f).Callback(OnBack).Flush());
    }
}
