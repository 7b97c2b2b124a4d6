/*
 * Scales a dialog's paper in and out, with a sound for each. PopUp returns its tween so that the
 * caller can hand it to ShrinkAway when the window closes early; both call done after the scaling.
 */
using OrvoFramework.Game;

namespace OrvoGame.UI;

/// <summary>How the paper of a dialog comes and goes.</summary>
internal static class DialogMotion
{
    private const float CloseTime = 0.26f;

    public static Tween PopUp(SceneObject paper, Action done)
    {
        AudioManager.PlaySound(Configure.Audio.DialogOpenUri);
        paper.LocalScale = new Vector3(0.65f, 0.65f, 1);
        return Tween.On(paper)
            .Scale(new Vector3(1.07f, 1.07f, 1), 0.12f, Ease.OutCubic)
            .Scale(1, 0.23f, Ease.OutBack)
            .Call(done);
    }

    public static void ShrinkAway(BaseUI window, SceneObject paper, Tween? opening, Action done)
    {
        // Still running, it would pull at the same scale as the shrinking below.
        opening?.Stop();
        window.FindChild("Dim")?.Get<Shade>()?.Leave();
        if (window.FindChild("Shine") is { } shine)
            Tween.On(shine).Fade(0, CloseTime);
        paper.GetOrAdd<CanvasGroup>();
        Tween.On(paper).Fade(0, CloseTime);
        Tween.On(paper).Scale(new Vector3(0.1f, 0.1f, 1), CloseTime, Ease.InBack).Call(done);
        AudioManager.PlaySound(Configure.Audio.DialogCloseUri);
    }
}
