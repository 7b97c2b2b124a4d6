namespace OrvoFramework.Core.Motion;

public sealed class SetAlphaMotion(float alpha) : BaseMotion
{
    public override void Enter() => SetAlpha(Master, alpha);

    /// <summary>An object without a picture of its own fades with all that hangs on it.</summary>
    internal static void SetAlpha(SceneObject item, float alpha)
    {
        if (item.Get<SpriteRenderer>() is null)
            item.GetOrAdd<CanvasGroup>();
        Channel.Alpha.Write(item, new Vector4(alpha, 0, 0, 0));
    }
}
