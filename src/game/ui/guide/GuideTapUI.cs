using OrvoGame.Guide;

namespace OrvoGame.UI.Guide;

/// <summary>Tells over a thing whether it wants one tap or two.</summary>
public sealed class GuideTapUI : SceneUI
{
    protected override void OnOpen(object?[] paramsList)
    {
        var wantsOneTap = (int)paramsList[0]! == ItemOperateGuideManager.TapType.Click;
        this.SetText("Tip/Text", Lang.Get(wantsOneTap ? TextId.Tap : TextId.DoubleTap));
    }
}
