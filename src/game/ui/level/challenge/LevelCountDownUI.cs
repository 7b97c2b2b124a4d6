/*
 * Counts down from the first parameter in one chain of tweens, dropping in a digit for each
 * second, then closes the window and runs the callback.
 */
using OrvoFramework.Game;

namespace OrvoGame.UI.Level;

/// <summary>Three, two, one. Until then nothing can be touched.</summary>
public sealed class LevelCountDownUI() : BaseUI(UIDepthMode.Top, 0)
{
    private const float DELAY = 0.5f;
    private const string TimeText = "Root/TimeText";

    /// <summary>The level waits for its end.</summary>
    public override void OnBack()
    {
    }

    protected override void OnOpen(object?[] paramsList)
    {
        var callback = (Action?)paramsList[1];
        var count = Tween.On(FindChild("Root")!).Wait(DELAY);
        // Each round lasts 0.2 + 0.6 + 0.2 = 1 second, so a start of 3 takes 3.5 with the delay.
        // Only the last round fades out.
        for (var time = (int)paramsList[0]!; time > 0; time--)
        {
            // The text is fixed per round: the calls run later, when the shared loop variable
            // would already be 0.
            var digit = $"{time}";
            count.Call(() => Drop(digit)).Fade(1, 0.2f).Wait(0.6f).Fade(time > 1 ? 1 : 0, 0.2f);
        }
        count.Call(() =>
        {
            UIManager.CloseUI(this);
            callback?.Invoke();
        });
    }

    private void Drop(string digit)
    {
        this.SetText(TimeText, digit);
        var text = FindChild(TimeText)!;
        // A drop lasts 0.35 seconds and the next digit comes after a full one, so this reads the
        // resting place.
        var place = text.LocalPosition;
        Tween.StopAll(text);
        text.LocalPosition = place + new Vector3(0, 20, 0);
        Tween.On(text).Fade(1, 0).Move(place, 0.35f, Ease.OutBack).Wait(0.4f).Fade(0, 0.2f);
        Tween.On(text).Scale(1.5f, 0).Scale(1, 0.35f, Ease.OutBack);
        AudioManager.PlaySound(Configure.Audio.World.FocusUri);
    }
}
