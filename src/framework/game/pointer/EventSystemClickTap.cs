namespace OrvoFramework.Game;

/// <summary>Lets the object bounce after a press; it comes to rest at scale 1.</summary>
public class EventSystemClickTap : EventSystemClickAnim
{
    public override void OnPointerUp(PointerEvent pointer)
    {
        Tween.StopAll(Object);
        Tween.On(Object).Scale(1.04f, 0.11f).Scale(0.99f, 0.08f).Scale(1, 0.08f);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        _animScale = Object.LocalScale * new Vector3(0.95f, 0.95f, 1);
    }
}
