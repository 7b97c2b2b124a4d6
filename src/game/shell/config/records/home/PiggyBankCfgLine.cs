using OrvoFramework.Game;

namespace OrvoGame.Config.Home;

public sealed class PiggyBankCfgLine(DataLine line) : IBaseCfgLine<PiggyBankCfgLine>
{
    public int ID { get; } = line.Get<int>("id");

    /// <summary>Where each stage ends; the last number fills the bank.</summary>
    public int[]? Scores { get; } = line.GetList("score");
    public int ChargeID { get; } = line.Get<int>("charge");

    public static PiggyBankCfgLine Parse(DataLine line) => new(line);
}
