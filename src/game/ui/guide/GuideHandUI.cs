namespace OrvoGame.UI.Guide;

/// <summary>A hand that taps a widget.</summary>
public sealed class GuideHandUI() : GuidePointerUI(27, "Mask")
{
    private SceneObject _hand = null!;

    public HandMotionType Motion { get; private set; }

    public void ShowClickUI(Vector2 position, Vector2 size)
    {
        Motion = HandMotionType.ClickUI;
        PointAt(position, size);
        GuideHand.Play(_hand, Motion);
    }

    protected override void OnOpen(object?[] paramsList)
    {
        base.OnOpen(paramsList);
        _hand = FindChild("Hand")!;
    }

    protected override void OnPlace()
    {
        _hand.Rect!.AnchoredPosition = Hole.Center;
        _hand.LocalScale = KeepOnScreen(GuideHand.Palm);
    }
}
