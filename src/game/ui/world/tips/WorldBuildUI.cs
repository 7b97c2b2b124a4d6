using OrvoGame.World.Work;

namespace OrvoGame.UI.World;

/// <summary>How far a building has come. Opened with the work on it.</summary>
public sealed class WorldBuildUI : SceneUI
{
    private WorkBuildContent _content = null!;
    private Slider _slider = null!;

    protected override void OnOpen(object?[] paramsList)
    {
        _content = (WorkBuildContent)paramsList[0]!;
        _slider = GetComponent<Slider>("Slider")!;
        OnTick(0);
    }

    protected override void OnTick(float deltaTime) =>
        _slider.Value = _content.GetCurrentTime() / _content.GetNeedTime();
}
