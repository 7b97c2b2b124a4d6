namespace OrvoGame.World;

/// <summary>Draws a box for the size of the camp: an item's count is the number of open areas it waits for.</summary>
public sealed class BoxWeightCalculator : WeightCalculator
{
    private BoxWeightCalculator(List<WeightItem> items)
        : base(items)
    {
    }

    public static new BoxWeightCalculator? Parse(string text) =>
        ParseItems(text) is { } items ? new BoxWeightCalculator(items) : null;

    // LATER fog: in the camp, Calculate() draws among the items whose count is at most its opened free chunks, and
    // takes the first when there are none
}
