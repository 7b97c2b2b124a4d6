/*
 * Gives each derived object a number, drawn from IDGenerator when it is constructed.
 */
namespace OrvoFramework.Core.Base;

public abstract class BaseObject
{
    public uint ID { get; } = IDGenerator.Get();
}
