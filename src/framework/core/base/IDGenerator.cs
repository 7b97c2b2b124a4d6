/*
 * Subtracting 1 from the atomic increment makes the first number 0.
 */
namespace OrvoFramework.Core.Base;

public static class IDGenerator
{
    private static uint _id;

    public static uint Get() => Interlocked.Increment(ref _id) - 1;
}
