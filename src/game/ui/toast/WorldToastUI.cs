using OrvoFramework.Core.Motion;

namespace OrvoGame.UI;

/// <summary>Words that grow out of a point of the map, rise and fade. The kinds differ in their layouts.</summary>
public abstract class WorldToastUI : SceneUI
{
    private const float FirstRise = 0.5f;
    private const float SecondRise = 0.2f;

    private float _waitTime;
    private BaseMotion? _motion;

    public string Words { get; private set; } = "";

    protected override void OnOpen(object?[] paramsList)
    {
        this.SetText("Value", Words = (string)paramsList[0]!);
        _waitTime = (float)paramsList[1]!;
    }

    protected override void OnShow()
    {
        var scale = 1.5f * MapSigns.WordScale;
        Host.Layout.Rebuild(UITransform);
        MapSigns.ShowWhole(UITransform, UIRectTransform.Bounds, scale, FirstRise + SecondRise);
        AbandonMotion(_motion);
        _motion = ExecuteMotion(MotionHelper.Sequence()
            .SetScale(Vector2.Zero)
            .Wait(_waitTime)
            .BeginParallel()
            .Scale(0.3f, new Vector3(scale, scale, 0), false)
            .Move(0.3f, new Vector3(0, FirstRise, 0), true)
            .EndParallel()
            .Move(1, new Vector3(0, SecondRise, 0), true)
            .FadeOut(0.2f)
            .Callback(() => SceneHelper.CloseUI(this))
            .Flush());
    }
}
