using System.Globalization;

namespace Tolvan.Engine;

public enum SystemLanguage
{
    Afrikaans,
    Arabic,
    Basque,
    Belarusian,
    Bulgarian,
    Catalan,
    Chinese,
    Czech,
    Danish,
    Dutch,
    English,
    Estonian,
    Faroese,
    Finnish,
    French,
    German,
    Greek,
    Hebrew,
    Hungarian,
    Icelandic,
    Indonesian,
    Italian,
    Japanese,
    Korean,
    Latvian,
    Lithuanian,
    Norwegian,
    Polish,
    Portuguese,
    Romanian,
    Russian,
    SerboCroatian,
    Slovak,
    Slovenian,
    Spanish,
    Swedish,
    Thai,
    Turkish,
    Ukrainian,
    Vietnamese,
    ChineseSimplified,
    ChineseTraditional,
    Unknown,
}

/// <summary>The player's language and country, as the system tells them.</summary>
public static class SystemLocale
{
    /// <summary>In the order of <see cref="SystemLanguage"/>.</summary>
    private static readonly string[] Codes =
    [
        "af", "ar", "eu", "be", "bg", "ca", "zh", "cs", "da", "nl", "en", "et", "fo", "fi", "fr", "de", "el", "he",
        "hu", "is", "id", "it", "ja", "ko", "lv", "lt", "no", "pl", "pt", "ro", "ru", "sh", "sk", "sl", "es", "sv",
        "th", "tr", "uk", "vi",
    ];

    public static SystemLanguage Language => Code switch
    {
        "zh" when Name.Contains("Hant") || Country is "TW" or "HK" or "MO" => SystemLanguage.ChineseTraditional,
        "zh" => SystemLanguage.ChineseSimplified,
        "nb" or "nn" => SystemLanguage.Norwegian,
        "sr" or "hr" or "bs" => SystemLanguage.SerboCroatian,
        var code when Array.IndexOf(Codes, code) is >= 0 and var index => (SystemLanguage)index,
        _ => SystemLanguage.Unknown,
    };

    /// <summary>Two letters, like "en"; empty when the system names none.</summary>
    public static string Code => Name.Split('-')[0];

    /// <summary>Two letters, like "GB"; empty when the system names none.</summary>
    public static string Country => Name.Split('-').Skip(1).FirstOrDefault(static part => part.Length == 2) ?? "";

    /// <summary>Like "zh-Hant-TW". Linux runs the game without cultures, but its environment still tells.</summary>
    private static string Name =>
        CultureInfo.CurrentUICulture.Name is not "" and var name ? name
        : NameIn(Told("LC_ALL") ?? Told("LC_MESSAGES") ?? Told("LANG") ?? "");

    private static string? Told(string variable) =>
        Environment.GetEnvironmentVariable(variable) is not "" and var value ? value : null;

    /// <param name="locale">Like "de_AT.UTF-8" or "sr_RS@latin"; "C" and "POSIX" are none.</param>
    private static string NameIn(string locale) =>
        locale.Split('.', '@')[0] is not ("C" or "POSIX") and var name ? name.Replace('_', '-') : "";
}
