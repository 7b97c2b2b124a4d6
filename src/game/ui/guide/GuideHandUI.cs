namespace OrvoGame.UI.Guide;

/// <summary>A hand that taps a widget.</summary>
public sealed class GuideHandUI() : GuidePointerUI(27, "Mask")
{
    private SceneObject _hand = null!;

    public HandMotionType Motion { get; private set; }

    /// <param name="blockEvent">Presses beside the target reach nothing.</param>
    public void ShowClickUI(Vector2 position, Vector2 size, bool blockEvent)
    {
        Motion = HandMotionType.ClickUI;
        TakePresses(blockEvent);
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
