namespace OrvoFramework.Helper;

/// <summary>Angles are in degrees.</summary>
public static class MathHelper
{
    /// <summary>0 is up, 90 right: clockwise, from 0 to below 360.</summary>
    public static float GetAngle(Vector3 offset) => (MathF.Atan2(offset.X, offset.Y) * 180 / MathF.PI + 360) % 360;

    public static float GetAngle(Vector3 source, Vector3 destination) => GetAngle(destination - source);

    /// <summary>The turn of an object that points its upper side along the offset.</summary>
    public static float GetEngineAngle(Vector3 offset) => -GetAngle(offset);

    public static float GetEngineAngle(Vector3 source, Vector3 destination) => GetEngineAngle(destination - source);

    /// <summary>In radians, from up.</summary>
    public static float CalcYaw(Vector3 direction)
    {
        direction = Vector3.Normalize(direction);
        var angle = MathF.Acos(Math.Clamp(direction.Y, -1, 1));
        return direction.X < 0 ? MathF.Tau - angle : angle;
    }

    /// <summary>Also when they only touch.</summary>
    public static bool Intersect(Rect rect1, Rect rect2) =>
        rect1.Min.X <= rect2.Max.X && rect1.Max.X >= rect2.Min.X
        && rect1.Min.Y <= rect2.Max.Y && rect1.Max.Y >= rect2.Min.Y;

    public static Color RandColor() =>
        new(Host.Random.Range(0f, 1f), Host.Random.Range(0f, 1f), Host.Random.Range(0f, 1f));

    /// <summary>Inside a square.</summary>
    public static Vector2 RandVec2(float radius) =>
        new(Host.Random.Range(-radius, radius), Host.Random.Range(-radius, radius));

    /// <summary>In any whole-degree direction, at least 1 away.</summary>
    public static Vector2 RandCircle(float radius) => RandCircle(1, radius);

    public static Vector2 RandCircle(float minRadius, float maxRadius)
    {
        var distance = Host.Random.Range(minRadius, maxRadius);
        var (sin, cos) = MathF.SinCos(Host.Random.Range(0, 360) * MathF.PI / 180);
        return distance * new Vector2(-sin, cos);
    }
}
