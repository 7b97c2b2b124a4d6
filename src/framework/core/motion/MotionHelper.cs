namespace OrvoFramework.Core.Motion;

/// <summary>Opens a chain of motions.</summary>
/// <example>
/// MotionHelper.Parallel().Move(1.5f, up, true).BeginSequence().FadeIn(0.1f).Wait(1.3f).Destroy().EndSequence().Flush()
/// </example>
public static class MotionHelper
{
    public static MotionContainer Sequence(bool isRepeat = false) =>
        new(isRepeat ? MotionContainerType.RepeatSequence : MotionContainerType.Sequence);

    public static MotionContainer Parallel() => new(MotionContainerType.Parallel);
}
