namespace OrvoGame.World.Element;

/// <summary>The picture of a held element: it leaves its tile for the finger, and comes back when it is let go.</summary>
internal sealed class CarriedPicture(ElementMainEntity master, SceneObject picture)
{
    private const float GrabTime = 0.1f;

    private readonly Vector3 _rest = picture.LocalPosition;
    private float _grip;

    /// <summary>Of the element's anchor; null while nobody holds it.</summary>
    public Vector2? Place { get; set; }

    public void Tick(float deltaTime)
    {
        if (Place is not { } place)
            return;
        _grip = Math.Min(_grip + deltaTime / GrabTime, 1);
        var offset = (place - master.Position) * _grip / picture.Parent!.LocalScale.AsVector2();
        picture.LocalPosition = _rest + new Vector3(offset, 0);
    }

    public void LetGo()
    {
        if (Place is null)
            return;
        (Place, _grip) = (null, 0);
        Tween.On(picture).Move(_rest, GrabTime);
    }
}
