using OrvoFramework.Game;

namespace OrvoGame.UI.Guide;

/// <summary>A hand that taps a widget, or shows how to drag something.</summary>
public sealed class GuideHandUI() : GuidePointerUI(27, "Mask")
{
    private const float StrokeTime = 0.5f, RoundTime = 1.5f;

    private SceneObject _hand = null!;
    private Vector2 _dragOffset;
    private float _dragTime;

    public HandMotionType Motion { get; private set; }

    /// <param name="blockEvent">Presses beside the target reach nothing.</param>
    public void ShowClickUI(Vector2 position, Vector2 size, bool blockEvent)
    {
        Motion = HandMotionType.ClickUI;
        TakePresses(blockEvent);
        PointAt(position, size);
        GuideHand.Play(_hand, Motion);
    }

    /// <summary>Again and again, until the thing is gone. Presses go through meanwhile.</summary>
    /// <param name="offset">From the thing, in its own units.</param>
    public void ShowDrag(SceneObject target, Vector2 offset)
    {
        (Motion, _dragOffset, _dragTime) = (HandMotionType.DragElement, offset, 0);
        TakePresses(false);
        Follow(target);
        SetActive("Hand/Dragging", true);
    }

    protected override void OnOpen(object?[] paramsList)
    {
        base.OnOpen(paramsList);
        _hand = FindChild("Hand")!;
    }

    protected override void OnTick(float deltaTime)
    {
        if (Motion != HandMotionType.DragElement)
            return;
        if (!Target.Exists())
        {
            UIManager.CloseUI(this);
            return;
        }

        _dragTime += deltaTime;
        if (_dragTime > RoundTime)
            _dragTime = 0;
        _hand.SetActive(_dragTime <= StrokeTime);
        _hand.Position = Target.LocalToWorld(new Vector3(_dragOffset * (_dragTime / StrokeTime), 0));
    }

    protected override void OnPlace()
    {
        _hand.Rect!.AnchoredPosition = Hole.Center;
        _hand.LocalScale = KeepOnScreen(GuideHand.Palm);
    }
}
