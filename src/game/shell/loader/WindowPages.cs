namespace OrvoGame;

/// <summary>The pictures and letters that a place and its windows may want at any moment.</summary>
internal static class WindowPages
{
    /// <summary>Of titles and buttons; larger words are rare.</summary>
    private const float LargestText = 46;

    /// <summary>What is wanted soonest stands first.</summary>
    private static readonly string[] OfCamp =
    [
        "atlas/main", "atlas/tile", "atlas/atlas", "atlas/sfx", "atlas/popup", "atlas/floor", "atlas/iap",
        "atlas/element", "atlas/text", "atlas/icon/",
    ];

    /// <summary>The level map takes the room of faces and the gem store, and keeps it during a level.</summary>
    private static readonly string[] OfLevels =
    [
        "atlas/main", "atlas/level", "atlas/tile", "atlas/atlas", "atlas/sfx", "atlas/popup", "atlas/floor",
        "atlas/element", "atlas/text", "atlas/icon/element", "atlas/icon/other",
    ];

    public static void AnnounceCamp() => Announce(OfCamp);

    public static void AnnounceLevels() => Announce(OfLevels);

    private static void Announce(string[] atlases)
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
        var pictures = atlases.SelectMany(atlas => bundles
            .Where(bundle => bundle.Name.StartsWith(atlas, StringComparison.Ordinal))
            .SelectMany(static bundle => bundle.Pages));
        device.Expect(letters.Concat(pictures));
    }
}
