using OrvoFramework.Core.Motion;

namespace OrvoGame.UI;

/// <summary>Words that grow out of a point of the map, rise and fade. The kinds differ in their layouts.</summary>
public abstract class WorldToastUI : SceneUI
{
    private const float Scale = 1.5f * SceneHelper.CanvasScale;
    private const float FirstRise = 0.5f;
    private const float SecondRise = 0.2f;

    private float _waitTime;
    private BaseMotion? _motion;

    protected override void OnOpen(object?[] paramsList)
    {
        this.SetText("Value", (string)paramsList[0]!);
        _waitTime = (float)paramsList[1]!;
    }

    protected override void OnShow()
    {
        var scale = Scale * (MapSigns.Current?.Growth ?? 1);
        StepIntoSight(scale);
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

    /// <summary>What is said in view is not cut off by the edge, nor by a button.</summary>
    private void StepIntoSight(float scale)
    {
        var place = UITransform.Position.AsVector2();
        if (MapSigns.Current is not { } signs || !Host.Camera!.VisibleArea.Contains(place))
            return;
        Host.Layout.Rebuild(UITransform);
        var (bounds, end) = (UIRectTransform.Bounds, place + new Vector2(0, FirstRise + SecondRise));
        var area = new Rect(end.X + bounds.X * scale, end.Y + bounds.Y * scale, bounds.Width * scale, bounds.Height * scale);
        UITransform.Position += new Vector3(signs.FindWayOut(area), 0);
    }
}
