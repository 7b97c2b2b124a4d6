/*
 * Scales an object while it is pressed and back on release, stopping its running tweens first so
 * that the two never pull against each other. Subclasses send their clicks through DeliverLater,
 * which holds the callbacks back by ClickDelay.
 */
namespace OrvoFramework.Game;

/// <summary>Squashes the object while it is pressed.</summary>
public class EventSystemClickAnim : EventSystemBaseHandler, IPointerDown, IPointerUp, ILitByMouse
{
    /// <summary>Between a click and its callbacks: the feedback plays first.</summary>
    public const float ClickDelay = 0.1f;

    private readonly LateClick _click = new();
    private Vector3 _originScale;

    protected Vector3 _animScale;

    public SceneObject? Lit => Object.Get<Button>() is { Interactable: false } ? null : Object;

    public virtual void OnPointerDown(PointerEvent pointer)
    {
        Tween.StopAll(Object);
        Tween.On(Object).Scale(_animScale, 0.1f);
    }

    public virtual void OnPointerUp(PointerEvent pointer)
    {
        Tween.StopAll(Object);
        Tween.On(Object).Scale(_originScale, 0.07f);
    }

    protected override void OnEnable()
    {
        // Taken at each enable; release and disable return to this scale.
        _originScale = Object.LocalScale;
        _animScale = _originScale * new Vector3(1.05f, 0.9f, 1);
    }

    protected override void OnDisable()
    {
        Tween.StopAll(Object);
        // Set at once, or the next enable would take a half-squashed scale for the original.
        Object.LocalScale = _originScale;
    }

    protected void DeliverLater(PointerEvent pointer) => _click.Deliver(Object, () =>
    {
        if (this.Exists())
            Deliver(pointer);
    });
}
