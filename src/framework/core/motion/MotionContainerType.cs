/*
 * Selects which composite motion MotionContainer.Flush builds from the collected steps.
 */
namespace OrvoFramework.Core.Motion;

public enum MotionContainerType
{
    Sequence,
    RepeatSequence,
    Parallel,
}
