using OrvoGame.Helper;

namespace OrvoGame.World.Element;

/// <summary>A tap shows its offer; it stays until that is bought or over.</summary>
public sealed class ElementBundleBoxHandle(ElementMainEntity master) : ElementBaseHandler(master)
{
    public override void OnClick()
    {
        if (Master is ElementBundleBoxEntity box)
            MiscHelper.OpenBundleUI(box.Bundle, box.Info.ClickRemain, box.CountDownTime);
    }
}
