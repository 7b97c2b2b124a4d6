/*
 * Fades evenly between two given alphas, whatever the alpha was before.
 */
namespace OrvoFramework.Core.Motion;

public class FadeMotion(float time, float beginAlpha, float endAlpha)
    : ChannelMotion(time, Channel.Alpha, new Vector4(endAlpha, 0, 0, 0), false)
{
    public override void Enter()
    {
        // Must precede base.Enter, which reads the current alpha as its start.
        SetAlphaMotion.SetAlpha(Master, beginAlpha);
        base.Enter();
    }
}
