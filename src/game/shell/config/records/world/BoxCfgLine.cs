using OrvoFramework.Game;
using OrvoGame.World;

namespace OrvoGame.Config.World;

/// <summary>What a box holds: from each of five lists a number of draws.</summary>
public sealed class BoxCfgLine(DataLine line) : IBaseCfgLine<BoxCfgLine>
{
    private static readonly int[] Slots = [1, 2, 3, 4, 5];

    public int ID { get; } = line.Get<int>("id");
    public WeightCalculator?[] RewardList { get; } =
        Array.ConvertAll(Slots, slot => line.GetWeights($"reward{slot}"));
    public int[] CountList { get; } = Array.ConvertAll(Slots, slot => line.Get<int>($"count{slot}"));

    public static BoxCfgLine Parse(DataLine line) => new(line);
}
