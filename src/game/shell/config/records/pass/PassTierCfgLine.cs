/*
 * Describes one level of the pass, read from a row by Parse: the score it needs, its two reward
 * lists and the price to skip it.
 */
using OrvoFramework;
using OrvoFramework.Game;
using OrvoGame.Helper;

namespace OrvoGame.Config.Pass;

/// <summary>What a level of the pass asks for and gives.</summary>
public sealed class PassTierCfgLine(DataLine line) : IBaseCfgLine<PassTierCfgLine>
{
    public int ID { get; } = line.Get<int>("id");
    public int Tier { get; } = line.Get<int>("tier");
    /// <summary>
    /// A missing list or one with several numbers stops the row from loading.
    /// </summary>
    public int Score { get; } = line.GetList("score") is [var score]
        ? score
        : throw new OrvoException("no number in score");
    public PassReward[]? FreeRewards { get; } = ParseRewards(line.Get<string>("free_reward"));
    public PassReward[]? PassRewards { get; } = ParseRewards(line.Get<string>("pass_reward"));

    /// <summary>Gems that complete the level.</summary>
    public int SkipCost { get; } = line.Get<int>("cost");

    public static PassTierCfgLine Parse(DataLine line) => new(line);

    /// <summary>
    /// Numbers are taken in twos, id then value, and an odd one at the end is dropped: 5, 1, 7
    /// gives one reward, 5 with value 1. Null stays null.
    /// </summary>
    private static PassReward[]? ParseRewards(string text) => MiscHelper.ParseArray(text)?.Chunk(2)
        .Where(static pair => pair.Length == 2)
        .Select(static pair => new PassReward(pair[0], pair[1]))
        .ToArray();
}
