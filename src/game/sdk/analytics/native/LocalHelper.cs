namespace NativeAnalytics.Utils;

public static class LocalHelper
{
    /// <summary>In the order of <see cref="SystemLanguage"/>.</summary>
    private static readonly string[] Codes =
    [
        "AF", "AR", "EU", "BY", "BG", "CA", "ZH", "CS", "DA", "NL", "EN", "ET", "FO", "FI", "FR", "DE", "EL", "IW",
        "HU", "IS", "IN", "IT", "JA", "KO", "LV", "LT", "NO", "PL", "PT", "RO", "RU", "SH", "SK", "SL", "ES", "SV",
        "TH", "TR", "UK", "VI", "ZH", "ZH_TW",
    ];

    /// <summary>The player's language as the backend names it.</summary>
    public static string GetLanguage() => Codes.ElementAtOrDefault((int)SystemLocale.Language) ?? "EN";
}
