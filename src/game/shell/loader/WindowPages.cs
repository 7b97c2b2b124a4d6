namespace OrvoGame;

/// <summary>The pictures and letters that the camp, the levels and their windows may want at any moment.</summary>
internal static class WindowPages
{
    /// <summary>Of titles and buttons; larger words are rare.</summary>
    private const float LargestText = 46;

    /// <summary>What is wanted soonest stands first.</summary>
    private static readonly string[] Atlases =
    [
        "atlas/main", "atlas/tile", "atlas/atlas", "atlas/sfx", "atlas/popup", "atlas/floor", "atlas/iap",
        "atlas/element", "atlas/text", "atlas/icon/", "atlas/level",
    ];

    public static void Announce()
    {
        if (Host.Setup.DrawDevice is not { } device)
            return;
        var bundles = Host.Bundles.Loaded;
        var letters = bundles.Where(static bundle => bundle.Name == "font")
            .SelectMany(static bundle => bundle.All<Font>())
            .SelectMany(static font => font.Cuts.Where(cut =>
                cut.Size <= font.CutFor(LargestText * Host.RootCanvas!.ScaleFactor).Size))
            .SelectMany(static cut => cut.Layers.Select(static layer => layer.Find('e')?.Page))
            .OfType<TexturePage>().Where(static page => page.IsMask).Distinct();
        var pictures = Atlases.SelectMany(atlas => bundles
            .Where(bundle => bundle.Name.StartsWith(atlas, StringComparison.Ordinal))
            .SelectMany(static bundle => bundle.Pages));
        device.Expect(letters.Concat(pictures));
    }
}
