using OrvoFramework.Core.Motion;
using OrvoGame.World;

namespace OrvoGame.UI;

/// <summary>Words that grow out of a point of the map, rise and fade. The kinds differ in their layouts.</summary>
public abstract class WorldToastUI : SceneUI
{
    private const float FirstRise = 0.5f;
    private const float SecondRise = 0.2f;

    private float _waitTime;

    public string Words { get; private set; } = "";

    protected override void OnOpen(object?[] paramsList)
    {
        this.SetText("Value", Words = (string)paramsList[0]!);
        _waitTime = (float)paramsList[1]!;
    }

    /// <summary>Not before it hangs on the map, or it would step aside for itself.</summary>
    protected override void OnShow()
    {
        if (UITransform.Get<MapGrip>() is null)
            return;
        UITransform.LocalScale = Vector3.Zero;
        if (_waitTime > 0)
            ExecuteMotion(MotionHelper.Sequence().Wait(_waitTime).Callback(Appear).Flush());
        else
            Appear();
    }

    /// <summary>Only now, for until then others may have had the place.</summary>
    private void Appear()
    {
        var scale = 1.5f * MapSigns.WordScale;
        Host.Layout.Rebuild(UITransform);
        MapSigns.ShowWhole(UITransform, UIRectTransform.Bounds, scale, FirstRise + SecondRise);
        ExecuteMotion(MotionHelper.Sequence()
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
