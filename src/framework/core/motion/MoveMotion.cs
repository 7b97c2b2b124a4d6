/*
 * Moves evenly in local or world space; the flag picks the channel.
 */
namespace OrvoFramework.Core.Motion;

public sealed class MoveMotion(float time, Vector3 position, bool isRelative, bool useWorldPosition)
    : ChannelMotion(
        time, useWorldPosition ? Channel.WorldPosition : Channel.Position, new Vector4(position, 0), isRelative);
