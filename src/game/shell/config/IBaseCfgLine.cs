using OrvoFramework.Game;

namespace OrvoGame.Config;

/// <summary>A row of a configuration table. Its properties are read once, in the order in which they stand.</summary>
public interface IBaseCfgLine<T>
{
    static abstract T Parse(DataLine line);
}
