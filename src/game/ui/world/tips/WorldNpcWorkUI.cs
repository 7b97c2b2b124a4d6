namespace OrvoGame.UI.World;

/// <summary>How far a worker is with collecting.</summary>
public sealed class WorldNpcWorkUI : SceneUI
{
    private Slider _slider = null!;

    public void RefreshInfo(float curTime, float maxTime) => _slider.Value = curTime / maxTime;

    protected override void OnOpen(object?[] paramsList) => _slider = GetComponent<Slider>("Slider")!;
}
