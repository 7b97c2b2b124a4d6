using OrvoFramework.Core.Log;

namespace OrvoGame.World;

/// <summary>Draws one of the things that a table lists as "id,count,weight|id,count,weight".</summary>
public class WeightCalculator
{
    private readonly List<WeightItem> _itemList = [];
    private int _totalWeight;

    private protected WeightCalculator(List<WeightItem> items) => SetItems(items);

    /// <summary>Null for a text without items.</summary>
    public static WeightCalculator? Parse(string text) =>
        ParseItems(text) is { } items ? new WeightCalculator(items) : null;

    public IReadOnlyList<WeightItem> GetItemList() => _itemList;

    /// <summary>Null when everything has been drawn.</summary>
    public virtual WeightItem? Calculate()
    {
        if (_itemList.Count < 2)
            return _itemList.FirstOrDefault();
        var value = Host.Random.Range(1, _totalWeight + 1);
        OLogger.OInfo("value: {0}", value);
        foreach (var item in _itemList)
        {
            if (item.Weight >= value)
                return item;
            value -= item.Weight;
        }
        return _itemList[0];
    }

    private protected static List<WeightItem>? ParseItems(string text)
    {
        if (string.IsNullOrWhiteSpace(text))
            return null;
        var items = text.Split('|').Select(WeightItem.Parse).OfType<WeightItem>().ToList();
        if (items.Count > 0)
            return items;
        OLogger.OWarning("WeightCalculator: error params : " + text);
        return null;
    }

    private protected void SetItems(IEnumerable<WeightItem> items)
    {
        _itemList.Clear();
        _itemList.AddRange(items);
        _totalWeight = _itemList.Sum(static item => item.Weight);
    }
}
