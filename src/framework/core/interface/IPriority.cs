/*
 * Gives an object a readable rank; whether high or low goes first is left open.
 */
namespace OrvoFramework.Interface;

public interface IPriority
{
    int Priority { get; }
}
