/*
 * Sets the local angle on entry and ends at once.
 */
namespace OrvoFramework.Core.Motion;

public sealed class SetRotationMotion(float angle) : BaseMotion
{
    public override void Enter() => Master.LocalAngle = angle;
}
