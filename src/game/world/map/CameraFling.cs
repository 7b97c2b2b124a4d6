namespace OrvoGame.World.Map;

/// <summary>The camera coasts on when a finger lifts in motion.</summary>
internal sealed class CameraFling(CameraView view)
{
    /// <summary>What is left of the speed after a step; a slow frame is several steps.</summary>
    private const float Attenuation = 0.8372941f;
    private const float StepTime = 1f / 60;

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
        var left = MathF.Pow(Attenuation, deltaTime / StepTime);
        if (_isCoasting)
            view.Move(_velocity * StepTime * (1 - left) / (1 - Attenuation));
        _velocity *= _velocity.LengthSquared() > 1 ? left : 0;
        _isCoasting &= _velocity != Vector2.Zero;
    }
}
