namespace OrvoGame.World.Map;

/// <summary>Wheel and trackpad zoom at the pointer; a notch is spread over some frames.</summary>
internal sealed class CameraWheel(CameraView view) : Component, IWheel
{
    /// <summary>The logarithm of a notch's zoom.</summary>
    private const float Notch = 0.16f;
    private const float Speed = 14;
    private const float Negligible = 0.001f;

    private float _left;
    private Vector2 _point;

    public void OnWheel(WheelEvent wheel)
    {
        // Turning back answers at once, whatever was still to come.
        _left = (wheel.Steps * _left < 0 ? 0 : _left) + wheel.Steps * Notch;
        _point = wheel.Position;
    }

    public void Hold() => _left = 0;

    /// <returns>Whether the view has moved.</returns>
    public bool Tick(float deltaTime)
    {
        if (_left == 0)
            return false;
        var part = MathF.Abs(_left) < Negligible ? _left : _left * (1 - MathF.Exp(-Speed * deltaTime));
        _left -= part;
        view.Zoom(view.Scale * MathF.Exp(part), _point);
        return true;
    }
}
