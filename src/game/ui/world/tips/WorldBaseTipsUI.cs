using OrvoGame.Helper;

namespace OrvoGame.UI.World;

/// <summary>A short-lived tip over something on the map; the world's tips system closes it.</summary>
public abstract class WorldBaseTipsUI : SceneUI
{
    /// <summary>Seconds left.</summary>
    public float LifeTime { get; set; }

    public void ResetLifeTime(float time) => LifeTime = time;

    protected override void OnTick(float deltaTime) => LifeTime -= deltaTime;

    protected void ShowProgress(string title, int cur, int max)
    {
        this.SetBar("Slider", (float)cur / max);
        this.SetText("TipsText", $"{MiscHelper.FormatNumber(cur)} / {MiscHelper.FormatNumber(max)}");
        this.SetText("Text", title);
    }
}
