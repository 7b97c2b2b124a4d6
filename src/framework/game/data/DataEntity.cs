/*
 * Wraps one typed value, which DataLine.Get hands out by exact type.
 */
namespace OrvoFramework.Game;

public sealed class DataEntity<T>(T value) : BaseDataEntity
{
    private readonly T _value = value;

    public T Get() => _value;
}
