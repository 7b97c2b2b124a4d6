namespace OrvoGame.UI.World;

/// <summary>The time that an offer has left. Opened with its whole time in seconds.</summary>
public sealed class WorldCountDownUI : SceneUI
{
    private int _countDownTime;

    public void RefreshInfo(float remainTime)
    {
        this.SetBar("Slider", remainTime / _countDownTime);
        this.SetCountdown("Slider/TimeText", (long)remainTime);
    }

    protected override void OnOpen(object?[] paramsList)
    {
        _countDownTime = (int)paramsList[0]!;
        RefreshInfo(_countDownTime);
    }
}
