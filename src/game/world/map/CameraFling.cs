namespace OrvoGame.World.Map;

/// <summary>The camera coasts on when a finger lifts in motion.</summary>
internal sealed class CameraFling(CameraView view)
{
    private const float Attenuation = 0.8372941f;

    /// <summary>Frames longer than this brake harder.</summary>
    private const float LongFrame = 0.16f;

    private Vector2 _velocity;
    private bool _isCoasting;

    /// <summary>Quick flings in one direction add up.</summary>
    public void Start(Vector2 velocity)
    {
        _velocity = Vector2.Dot(_velocity, velocity) > 0 ? _velocity + velocity : velocity;
        _isCoasting = true;
    }

    public void Hold() => _isCoasting = false;

    public void Tick(float deltaTime)
    {
        if (_isCoasting)
            view.Move(_velocity * deltaTime);
        _velocity *= _velocity.LengthSquared() > 1 ? Math.Min(LongFrame / deltaTime, 1) * Attenuation : 0;
        _isCoasting &= _velocity != Vector2.Zero;
    }
}
