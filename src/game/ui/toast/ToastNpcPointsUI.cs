namespace OrvoGame.UI;

/// <summary>The points that a worker has brought.</summary>
public sealed class ToastNpcPointsUI : WorldToastUI
{
    protected override void OnOpen(object?[] paramsList)
    {
        base.OnOpen(paramsList);
        SetActive("Power", false);
        SetActive("Points", true);
    }
}
