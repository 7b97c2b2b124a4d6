/*
 * Hides a button at scale zero, then grows it back to its former size once no curtain is seen,
 * looking again after each delay.
 */
namespace OrvoGame.UI;

/// <summary>How the button of a feature comes in that has just opened.</summary>
internal static class Debut
{
    private const float Delay = 0.15f;
    private const float GrowTime = 0.45f;

    public static void Play(SceneObject button)
    {
        var size = button.LocalScale;
        // Zero also while an earlier call still waits; that one will grow it.
        if (size == Vector3.Zero)
            return;
        button.LocalScale = Vector3.Zero;
        GrowWhenSeen();

        void GrowWhenSeen() => Tween.On(button).Wait(Delay).Call(() =>
        {
            if (Curtain.IsSeen)
                GrowWhenSeen();
            else
                Tween.On(button).Scale(size, GrowTime, Ease.OutBack);
        });
    }
}
