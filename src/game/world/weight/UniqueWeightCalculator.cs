namespace OrvoGame.World;

/// <summary>Gives each thing once, until it is reset.</summary>
public sealed class UniqueWeightCalculator : WeightCalculator
{
    private readonly List<WeightItem> _originItemList;

    private UniqueWeightCalculator(List<WeightItem> items)
        : base(items) => _originItemList = items;

    public static new UniqueWeightCalculator? Parse(string text) =>
        ParseItems(text) is { } items ? new UniqueWeightCalculator(items) : null;

    public override WeightItem? Calculate()
    {
        var drawn = base.Calculate();
        SetItems([.. GetItemList().Where(item => item != drawn)]);
        return drawn;
    }

    public void Reset() => SetItems(_originItemList);
}
