using OrvoFramework.Extend;
using OrvoFramework.Game;
using OrvoGame.Helper;
using OrvoGame.World;

namespace OrvoGame.Config;

/// <summary>Text columns that hold lists. A blank cell gives null unless told otherwise.</summary>
internal static class DataLineExtension
{
    public static int[]? GetList(this DataLine line, string key) => MiscHelper.ParseArray(line.Get<string>(key));

    public static WeightCalculator? GetWeights(this DataLine line, string key) =>
        WeightCalculator.Parse(line.Get<string>(key));

    public static MultipleWeightCalculator? GetDraws(this DataLine line, string key) =>
        MultipleWeightCalculator.Parse(line.Get<string>(key));

    /// <summary>What is no number counts as 0, also a blank cell.</summary>
    public static int[] GetLenientList(this DataLine line, string key) =>
        Array.ConvertAll(line.Get<string>(key).Split(','), static part => part.ToInt());
}
