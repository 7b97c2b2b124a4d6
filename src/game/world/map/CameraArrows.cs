namespace OrvoGame.World.Map;

/// <summary>The arrow keys move the view, gently off and gently to rest.</summary>
internal sealed class CameraArrows(CameraView view) : Component, IArrows
{
    /// <summary>Heights of the screen a second.</summary>
    private const float Speed = 0.65f;
    private const float Response = 12;
    private const float Negligible = 0.01f;

    private Vector2 _wanted;
    private Vector2 _velocity;

    public void OnArrows(Vector2 direction) => _wanted = direction * Speed;

    public void Hold() => _wanted = _velocity = Vector2.Zero;

    /// <returns>Whether the view has moved.</returns>
    public bool Tick(float deltaTime)
    {
        if (_wanted == Vector2.Zero && _velocity.Length() < Negligible)
        {
            _velocity = Vector2.Zero;
            return false;
        }

        _velocity = Vector2.Lerp(_velocity, _wanted, 1 - MathF.Exp(-Response * deltaTime));
        _wanted = Vector2.Zero;
        view.Move(_velocity * 2 * view.Size * deltaTime);
        return true;
    }
}
