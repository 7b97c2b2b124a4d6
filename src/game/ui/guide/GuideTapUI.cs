using OrvoGame.Guide;

namespace OrvoGame.UI.Guide;

/// <summary>Tells over a thing whether it wants one tap or two.</summary>
public sealed class GuideTapUI : SceneUI
{
    private const int TapText = 1701;
    private const int DoubleTapText = 1702;

    protected override void OnOpen(object?[] paramsList)
    {
        var wantsOneTap = (int)paramsList[0]! == ItemOperateGuideManager.TapType.Click;
        this.SetText("Tip/Text", Lang.Get(wantsOneTap ? TapText : DoubleTapText));
    }
}
