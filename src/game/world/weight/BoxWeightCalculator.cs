namespace OrvoGame.World;

/// <summary>Draws a box for the size of the camp: an item's count is the number of open areas it waits for.</summary>
public sealed class BoxWeightCalculator : WeightCalculator
{
    private readonly List<WeightItem> _originItemList;

    private BoxWeightCalculator(List<WeightItem> items)
        : base(items) => _originItemList = items;

    public static new BoxWeightCalculator? Parse(string text) =>
        ParseItems(text) is { } items ? new BoxWeightCalculator(items) : null;

    /// <summary>In a camp too small for any of them, the first; outside the camp, any.</summary>
    public override WeightItem? Calculate()
    {
        var openCount = WorldManager.GetCamp()?.GetFogLayer().GetFreeUnlockChunkCount() ?? int.MaxValue;
        SetItems(_originItemList.Where(item => item.Count <= openCount).DefaultIfEmpty(_originItemList[0]));
        return base.Calculate();
    }
}
