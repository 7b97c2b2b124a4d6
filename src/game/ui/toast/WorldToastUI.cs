using OrvoFramework.Core.Motion;

namespace OrvoGame.UI;

/// <summary>Words that grow out of a point of the map, rise and fade. The kinds differ in their layouts.</summary>
public abstract class WorldToastUI : SceneUI
{
    private float _waitTime;
    private BaseMotion? _motion;

    protected override void OnOpen(object?[] paramsList)
    {
        this.SetText("Value", (string)paramsList[0]!);
        _waitTime = (float)paramsList[1]!;
    }

    protected override void OnShow()
    {
        AbandonMotion(_motion);
        _motion = ExecuteMotion(MotionHelper.Sequence()
            .SetScale(Vector2.Zero)
            .Wait(_waitTime)
            .BeginParallel()
            .Scale(0.3f, new Vector3(0.015f, 0.015f, 0), false)
            .Move(0.3f, new Vector3(0, 0.5f, 0), true)
            .EndParallel()
            .Move(1, new Vector3(0, 0.2f, 0), true)
            .FadeOut(0.2f)
            .Callback(() => SceneHelper.CloseUI(this))
            .Flush());
    }
}
