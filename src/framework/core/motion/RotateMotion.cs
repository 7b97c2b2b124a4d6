namespace OrvoFramework.Core.Motion;

/// <summary>Turns the shorter way.</summary>
public sealed class RotateMotion(float time, float angle)
    : ChannelMotion(time, Channel.Angle, new Vector4(angle, 0, 0, 0), false);
