namespace OrvoGame.World.Element;

/// <summary>The picture of a held element: it leaves its tile for the finger, and comes back when it is let go.</summary>
internal sealed class CarriedPicture(ElementMainEntity master, SceneObject picture)
{
    private const float GrabTime = 0.1f;

    private readonly Vector3 _rest = picture.LocalPosition;
    private Vector2? _place;
    private float _grip;
    private Tween? _return;

    /// <param name="place">Of the element's anchor.</param>
    public void MoveTo(Vector2 place)
    {
        _return?.Stop();
        _place = place;
    }

    public void Tick(float deltaTime)
    {
        if (_place is not { } place)
            return;
        _grip = Math.Min(_grip + deltaTime / GrabTime, 1);
        var offset = (place - master.Position) * _grip / picture.Parent!.LocalScale.AsVector2();
        picture.LocalPosition = _rest + new Vector3(offset, 0);
    }

    public void LetGo()
    {
        if (_place is null)
            return;
        (_place, _grip) = (null, 0);
        _return = Tween.On(picture).Move(_rest, GrabTime);
    }
}
