/*
 * Scales evenly; a relative end is added, not multiplied: 2 with 0.5 gives 2.5.
 */
namespace OrvoFramework.Core.Motion;

public sealed class ScaleMotion(float time, Vector3 scale, bool isRelative)
    : ChannelMotion(time, Channel.Scale, new Vector4(scale, 0), isRelative);
