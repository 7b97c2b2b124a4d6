using System.Text.RegularExpressions;
using OrvoFramework.Game;
using OrvoGame.Helper;

namespace OrvoGame.Config.IAP;

/// <summary>An offer of the gem store.</summary>
public sealed partial class ChargeRewardCfgLine(DataLine line) : IBaseCfgLine<ChargeRewardCfgLine>
{
    public int ID { get; } = line.Get<int>("id");
    public string Icon { get; } = line.Get<string>("icon");
    public int Name { get; } = line.Get<int>("name");

    /// <summary>For a month card on each of its days.</summary>
    public int RewardGem { get; } = line.Get<int>("reward_gem");

    /// <summary>2 for a month card.</summary>
    public int Type { get; } = line.Get<int>("type");

    /// <summary>-1 for no limit.</summary>
    public int BuyTimes { get; } = line.Get<int>("buy_times");
    public int Sort { get; } = line.Get<int>("sort");
    public ChargeRewardItemData[] RewardList { get; } = ParseReward(line.Get<string>("reward"));
    public int Label { get; } = line.Get<int>("label");
    public int Value { get; } = line.Get<int>("value");
    public int ChargeID { get; } = line.Get<int>("charge_id");

    public bool IsMonthCard => Type == 2;

    public static ChargeRewardCfgLine Parse(DataLine line) => new(line);

    /// <summary>As id, count, id, count; null when there are none.</summary>
    public int[]? GetRewardList() =>
        RewardList.Length == 0 ? null : [.. RewardList.SelectMany(static item => new[] { item.ID, item.Count })];

    /// <summary>Whatever stands between the pairs is skipped.</summary>
    private static ChargeRewardItemData[] ParseReward(string text) =>
    [
        .. Pair().Matches(text)
            .Select(static match => MiscHelper.ParseArray(match.Value)!)
            .Select(static pair => new ChargeRewardItemData(pair[0], pair[1])),
    ];

    [GeneratedRegex("[0-9]+,[0-9]+")]
    private static partial Regex Pair();

    public sealed record ChargeRewardItemData(int ID, int Count);

    public sealed class ChargeRewardComparer : IComparer<ChargeRewardCfgLine?>
    {
        public int Compare(ChargeRewardCfgLine? x, ChargeRewardCfgLine? y) =>
            Comparer<int?>.Default.Compare(x?.Sort, y?.Sort);
    }
}
