/*
 * Moves the camera against its parent on a beat of StepTime: Tick switches between a push along
 * the direction and the resting place taken at construction, and shortens the next push until
 * nothing is left.
 */
using OrvoFramework.Interface;

namespace OrvoGame.World.Map;

/// <summary>Shakes the camera inside its rig: out and back, less each time.</summary>
internal sealed class MapShaker(SceneObject camera) : ITick
{
    private const float StepTime = 0.04f;
    private const float EndDistance = 0.001f;

    private readonly Vector3 _origin = camera.LocalPosition;
    private Vector2 _direction;
    private float _distance;
    private float _decrement;
    private float _timer;
    private bool _isOut;
    private bool _isShaking;

    public void Start(Vector2 direction, float maxDistance, float speed)
    {
        (_direction, _distance, _decrement) = (direction, maxDistance, speed);
        (_timer, _isOut, _isShaking) = (0, false, true);
    }

    public void Stop()
    {
        camera.LocalPosition = _origin;
        _isShaking = false;
    }

    public void Tick(float deltaTime)
    {
        if (!_isShaking)
            return;
        _timer += deltaTime;
        if (_timer < StepTime)
            return;
        _timer = 0;
        _isOut = !_isOut;
        camera.LocalPosition = _isOut ? camera.LocalPosition + new Vector3(_direction * _distance, 0) : _origin;
        if (_isOut)
            _distance -= _decrement;
        // From 0.15 with a speed of 0.03 the pushes are 0.15, 0.12, 0.09 and 0.06; the fifth uses
        // up the rest and is taken back in the same tick.
        if (_distance <= EndDistance)
            Stop();
    }
}
