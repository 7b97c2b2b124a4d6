/*
 * Sets the local scale on entry, with z at 0.
 */
namespace OrvoFramework.Core.Motion;

public sealed class SetScaleMotion(Vector2 scale) : BaseMotion
{
    public override void Enter() => Master.LocalScale = new Vector3(scale, 0);
}
