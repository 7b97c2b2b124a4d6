namespace Tolvan.Engine;

/// <summary>
/// A part that hangs loosely from its joint: its weight comes after the joint, passes it and settles.
/// </summary>
internal struct Swing
{
    private const float LongestStep = 1f / 30;
    private const float Damping = 0.4f;
    private const float Widest = 0.45f;

    private Vector2 _weight;
    private Vector2 _speed;
    private bool _hasBegun;

    /// <param name="rest">Where the weight would hang if the part were stiff.</param>
    /// <param name="drift">The way the whole figure has gone meanwhile.</param>
    /// <param name="period">Seconds of one swing.</param>
    /// <returns>The turn about the joint that brings the part to its weight.</returns>
    public Matrix3x2 Follow(Vector2 joint, Vector2 rest, Vector2 drift, float period, float time)
    {
        var arm = rest - joint;
        _weight -= drift;
        if (!_hasBegun || (_weight - rest).LengthSquared() > 4 * arm.LengthSquared())
            (_weight, _speed, _hasBegun) = (rest, Vector2.Zero, true);
        time = Math.Min(time, LongestStep);
        var pull = 2 * MathF.PI / period;
        _speed += ((rest - _weight) * pull - _speed * (2 * Damping)) * (pull * time);
        _weight += _speed * time;
        var hand = _weight - joint;
        var angle = MathF.Atan2(arm.X * hand.Y - arm.Y * hand.X, Vector2.Dot(arm, hand));
        return Matrix3x2.CreateRotation(Math.Clamp(angle, -Widest, Widest), joint);
    }
}
