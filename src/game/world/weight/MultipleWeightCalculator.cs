using OrvoFramework.Core.Log;

namespace OrvoGame.World;

/// <summary>Several lists between "&amp;", one thing drawn from each.</summary>
public sealed class MultipleWeightCalculator
{
    private readonly List<WeightCalculator> _calculators;

    private MultipleWeightCalculator(List<WeightCalculator> calculators) => _calculators = calculators;

    public static MultipleWeightCalculator? Parse(string text)
    {
        if (string.IsNullOrWhiteSpace(text))
            return null;
        var calculators = text.Split('&').Select(WeightCalculator.Parse).OfType<WeightCalculator>().ToList();
        if (calculators.Count > 0)
            return new MultipleWeightCalculator(calculators);
        OLogger.OWarning("MultipleWeightCalculator: error params : " + text);
        return null;
    }

    /// <summary>All that may be drawn.</summary>
    public IEnumerable<WeightItem> Items => _calculators.SelectMany(static calculator => calculator.GetItemList());

    public List<WeightItem> Calculate() =>
        [.. _calculators.Select(static calculator => calculator.Calculate()).OfType<WeightItem>()];

    /// <summary>One draw as id, count, id, count: equal ids added up.</summary>
    public int[] GetResultIdList()
    {
        var counts = new OrderedDictionary<int, int>();
        foreach (var item in Calculate())
            counts[item.ID] = counts.TryGetValue(item.ID, out var count) ? count + item.Count : item.Count;
        return [.. counts.SelectMany(static pair => new[] { pair.Key, pair.Value })];
    }
}
