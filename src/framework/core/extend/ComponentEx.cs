/*
 * Puts a SceneObject at its local origin, unscaled and unturned, leaving its other properties
 * alone.
 */
namespace OrvoFramework.Extend;

public static class ComponentEx
{
    public static void Reset(this SceneObject transform)
    {
        transform.LocalPosition = Vector3.Zero;
        transform.LocalScale = Vector3.One;
        transform.LocalAngle = 0;
    }
}
