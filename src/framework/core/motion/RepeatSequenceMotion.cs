namespace OrvoFramework.Core.Motion;

/// <summary>Starts again from its first motion until it is stopped.</summary>
public sealed class RepeatSequenceMotion(params BaseMotion[]? args) : SequenceMotion(args)
{
    protected override int GetNextMotionIndex() => Math.Max(base.GetNextMotionIndex(), 0);
}
