namespace OrvoGame.UI;

/// <summary>What a worker says, or the points that it has brought.</summary>
public sealed class ToastNpcSceneUI : WorldToastUI
{
    public void ShowPointsSign() => SetActive("Points", true);

    protected override void OnOpen(object?[] paramsList)
    {
        base.OnOpen(paramsList);
        SetActive("Power", false);
    }
}
