namespace Tolvan.Content.Catalogue;

/// <summary>How the game's code calls bundles and their assets.</summary>
internal static class CatalogueName
{
    /// <summary>"sfx/eff_daily_reward" is SfxEffDailyReward, "ui/iap/iap" is UiIap.</summary>
    public static string OfBundle(string path)
    {
        var parts = path.Split('/');
        if (parts is [.., var before, var last] && before == last)
            parts = parts[..^1];
        return string.Concat(parts.Select(OfAsset));
    }

    /// <summary>"m_chapter_1.bank" is MChapterU1Bank.</summary>
    public static string OfAsset(string name) => string.Concat(name.Replace(" ", "")
        .Split('_', '-', '.')
        .Where(part => part.Length > 0)
        .Select(part => char.IsAsciiDigit(part[0]) ? $"U{part}" : char.ToUpperInvariant(part[0]) + part[1..]));
}
