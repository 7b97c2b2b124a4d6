/*
 * Sets the local position on entry, with depth reset to 0.
 */
namespace OrvoFramework.Core.Motion;

public sealed class SetPositionMotion(Vector2 position) : BaseMotion
{
    public override void Enter() => Master.LocalPosition = new Vector3(position, 0);
}
