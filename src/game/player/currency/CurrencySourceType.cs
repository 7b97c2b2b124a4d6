namespace OrvoGame.Player.Currency;

/// <summary>
/// Where currency comes from. The values are the rows of the saved totals; reports name their sources themselves
/// (<see cref="Analyzer.ActGemGet"/>).
/// </summary>
public enum CurrencySourceType : byte
{
    /// <summary>All gains together.</summary>
    Total,

    /// <summary>All that was spent, as a negative number.</summary>
    Cost,
    Element,
    ElementPile,
    SaleElement,
    SaleNpc,
    IAP,
    DailyCharge,
    Chain,
    FaceBook,
    Orb,
}
