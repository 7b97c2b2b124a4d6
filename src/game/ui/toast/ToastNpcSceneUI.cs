/*
 * Shows a text on the map through the base's opening, then hides the layout's Power part.
 */
namespace OrvoGame.UI;

/// <summary>What a worker says.</summary>
public sealed class ToastNpcSceneUI : WorldToastUI
{
    protected override void OnOpen(object?[] paramsList)
    {
        base.OnOpen(paramsList);
        SetActive("Power", false);
    }
}
