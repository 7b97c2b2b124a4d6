namespace OrvoGame.World.Element;

/// <summary>A tap shows its offer; it stays until that is bought or over.</summary>
public sealed class ElementBundleBoxHandle(ElementMainEntity master) : ElementBaseHandler(master)
{
    // LATER bundles: OnClick() of an ElementBundleBoxEntity calls
    // MiscHelper.OpenBundleUI(Bundle, Info.ClickRemain, CountDownTime, BundleType.Normal, true)
}
