/*
 * Picks the compiler for a content folder from the parts of its path. The arms are tried from the
 * top, so an exact folder such as "data/map" is settled before the open patterns, which take
 * deeper paths only when the folder holds files of its own. A null result tells the caller to look
 * further down.
 */
using Tolvan.Content.Clips;
using Tolvan.Content.Data;
using Tolvan.Content.Fonts;
using Tolvan.Content.Maps;
using Tolvan.Content.Pictures;
using Tolvan.Content.Sounds;
using Tolvan.Content.Templates;
using Tolvan.Engine;

namespace Tolvan.Content.Building;

/// <summary>Which folders become bundles, and by whom.</summary>
internal static class Compilers
{
    /// <summary>
    /// These two are shared by all folders that match, so they must keep nothing from one job to
    /// the next.
    /// </summary>
    private static readonly AtlasCompiler Atlas = new();
    private static readonly TemplateFolderCompiler Templates = new();

    /// <summary>A folder without a compiler is looked through for more folders.</summary>
    public static ICompiler? For(string folder, bool hasFiles) => folder.Split('/') switch
    {
        ["bank"] => new BankCompiler(),
        ["font"] => new FontCompiler(20, 25, 32, 40, 50, 64, 80, 100, 128),
        ["developer"] => new FontCompiler(20, 40, 64),
        ["material"] => new MaterialCompiler(),
        ["data", "cfg"] => new TableCompiler(),
        ["data", "data"] or [BuiltInTexts.Bundle] => new RecordCompiler(),
        ["data", "map"] => new MapCompiler(),
        ["clips"] => new ClipCompiler(),
        ["npc"] => Templates,
        ["atlas", ..] when hasFiles => Atlas,
        ["map" or "sfx" or "ui", _, ..] when hasFiles => Templates,
        _ => null,
    };
}
