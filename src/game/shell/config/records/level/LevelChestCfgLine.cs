/*
 * Turns one row of the chest table into a read-only object: Parse runs the constructor, whose
 * initializers read each column once, so later changes to the row don't show here.
 */
using OrvoFramework.Game;

namespace OrvoGame.Config.Level;

public sealed class LevelChestCfgLine(DataLine line) : IBaseCfgLine<LevelChestCfgLine>
{
    public int ID { get; } = line.Get<int>("id");
    public int LandCount { get; } = line.Get<int>("land");
    public int ElementID { get; } = line.Get<int>("element_id");

    /// <summary>In seconds.</summary>
    public int UnLockTime { get; } = line.Get<int>("time");
    public int UnLockPrice { get; } = line.Get<int>("price");
    public int Prob { get; } = line.Get<int>("prob");

    public static LevelChestCfgLine Parse(DataLine line) => new(line);
}
