using System.Globalization;
using OrvoFramework.Core.Log;

namespace OrvoGame.World;

/// <summary>One thing that may be drawn.</summary>
/// <param name="Index">Its place in the text, for lists written beside it, such as prices.</param>
public sealed record WeightItem(int ID, int Count, int Weight, int Index)
{
    /// <summary>From "id,count,weight". What is written otherwise is warned of and left out.</summary>
    internal static WeightItem? Parse(string text, int index)
    {
        var parts = text.Split(',');
        string fault;
        if (parts.Length != 3)
            fault = "WeightCalculator: error params : ";
        else if (!TryParse(parts[0], out var id))
            fault = "WeightCalculator: error id value: ";
        else if (!TryParse(parts[1], out var count))
            fault = "WeightCalculator: error count value : ";
        else if (!TryParse(parts[2], out var weight))
            fault = "WeightItem: error weight value : ";
        else
            return new WeightItem(id, count, weight, index);
        OLogger.OWarning(fault + text);
        return null;
    }

    private static bool TryParse(string text, out int value) =>
        int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out value);
}
