/*
 * Holds the amounts and limits in arrays indexed by CurrencyType, and the totals in a table with a
 * row for each CurrencySourceType. A new object starts from the configured values; Decode replaces
 * them and then merges in the arrays of an older save layout, if present. AddValue and CostValue
 * change the amount and the totals together. PlayerManager wraps them and sends the events, so a
 * direct call here goes unannounced.
 */
using OrvoFramework.Core.Archive;
using OrvoFramework.Extend;
using OrvoGame.Config;

namespace OrvoGame.Player.Currency;

/// <summary>Amounts, limits and lifetime totals. Sums stop at the largest number.</summary>
public sealed class CurrencyInfo : IArchiveInfo
{
    private int[] _values;
    private int[] _limits;
    private int[,] _totals = new int[EnumEx.Count<CurrencySourceType>(), EnumEx.Count<CurrencyType>()];

    public CurrencyInfo()
    {
        var core = ConfigManager.CoreData;
        // The order must be that of CurrencyType: wood, coin, gem.
        _values = [core.initWood, core.initCoin, core.initGem];
        _limits = [core.initWoodLimit, core.initCoinLimit, core.initGemLimit];
    }

    public int GetValue(CurrencyType type) => _values[(int)type];

    public int GetLimit(CurrencyType type) => _limits[(int)type];

    public bool IsLimit(CurrencyType type) => GetValue(type) >= GetLimit(type);

    public int GetTotal(CurrencySourceType source, CurrencyType type) => _totals[(int)source, (int)type];

    /// <summary>
    /// A negative price is refused, so paying can't raise the amount.
    /// </summary>
    public bool CanPay(CurrencyType type, int price) => price >= 0 && GetValue(type) >= price;

    public void SetLimit(CurrencyType type, int value) => _limits[(int)type] = Math.Max(value, 0);

    /// <summary>The totals count what was offered, not what found room. A gain never lowers the amount.</summary>
    public void AddValue(CurrencySourceType source, CurrencyType type, int value)
    {
        var sum = Sum(GetValue(type), value);
        // Gems raise their limit instead of losing the surplus: 90 held with a limit of 100 and 30
        // gained make both 120.
        if (type == CurrencyType.Gem && sum > GetLimit(type))
            SetLimit(type, sum);
        // The upper bound is the limit or the present amount, whichever is larger. With a limit of
        // 100, 95 plus 20 becomes 100, while 130 plus 20 stays 130. A loss greater than the amount
        // ends at 0.
        _values[(int)type] = Math.Clamp(sum, 0, Math.Max(GetLimit(type), GetValue(type)));
        // A value that isn't positive is booked under Cost with its sign, whatever source was
        // given, and stays out of Total.
        AddTotal(value > 0 ? source : CurrencySourceType.Cost, type, value);
        if (value > 0)
            AddTotal(CurrencySourceType.Total, type, value);
    }

    public bool CostValue(CurrencyType type, int value)
    {
        if (!CanPay(type, value))
            return false;
        _values[(int)type] -= value;
        // Negated, because the Cost row holds spending as a negative number.
        AddTotal(CurrencySourceType.Cost, type, -value);
        return true;
    }

    public void Encode(ArchiveEncoder encoder)
    {
        encoder.WriteArray("Values_", _values);
        encoder.WriteArray("Limits_", _limits);
        encoder.WriteArray2("TotalValues_", _totals);
    }

    public void Decode(ArchiveDecoder decoder)
    {
        _values = decoder.ReadArray("Values_", _values);
        _limits = decoder.ReadArray("Limits_", _limits);
        _totals = decoder.ReadArray2("TotalValues_", _totals);
        // The old layout counts only when all three arrays are there; otherwise none of it is
        // used.
        if (decoder.ReadArray<int>("_values", null) is { } values
            && decoder.ReadArray<int>("_limits", null) is { } limits
            && decoder.ReadArray2<int>("_totalValues", null) is { } totals)
            MergeOldSave(values, limits, totals);
    }

    /// <summary>
    /// Adds as long, so the sum can't wrap round before it is cut to the range of int.
    /// </summary>
    private static int Sum(int a, int b) => int.CreateSaturating((long)a + b);

    private static void Raise(int[] current, int[] old)
    {
        for (var i = 0; i < Math.Min(current.Length, old.Length); i++)
            current[i] = Math.Max(current[i], old[i]);
    }

    private void AddTotal(CurrencySourceType source, CurrencyType type, int value) =>
        _totals[(int)source, (int)type] = Sum(GetTotal(source, type), value);

    /// <summary>
    /// Takes the larger number for each entry instead of adding, so 40 and 70 give 70 and nothing
    /// counts double. The loops stop at the smaller size, as the tables may differ in rows or
    /// columns.
    /// </summary>
    private void MergeOldSave(int[] values, int[] limits, int[,] totals)
    {
        Raise(_values, values);
        Raise(_limits, limits);
        for (var source = 0; source < Math.Min(_totals.GetLength(0), totals.GetLength(0)); source++)
            for (var type = 0; type < Math.Min(_totals.GetLength(1), totals.GetLength(1)); type++)
                _totals[source, type] = Math.Max(_totals[source, type], totals[source, type]);
    }
}
