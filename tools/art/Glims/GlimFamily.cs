/*
 * Turns a file of names and values into the lookup from which GlimBook fills braces. Read is the
 * only way to a family, as the constructor is private: it gathers the lines, checks the needed
 * names and has Derive add the rest to the same dictionary, which nothing changes afterwards. The
 * static name lists decide what a file may set and what Knows accepts, so a new name must be
 * entered in one of them.
 */
using Tolvan.Content.Building;

namespace Tolvan.Content.Glims;

/// <summary>
/// What is known of one family of glims by name: what its file in `data/glims` tells, a name and its value a line, and
/// what follows from that and from the pictures drawn for it.
/// </summary>
internal sealed class GlimFamily
{
    private static readonly string[] Grounds = ["earth", "wind", "fire", "water", "light", "dark"];
    private static readonly string[] Needed = ["block", "ground", "fur", "scarf", "egg", "golden", "nest"];
    private static readonly string[] Optional =
        ["head", "body", "lids", "gloves", "boots", .. Parts.Select(Aged), Aged("head"), "taller", "elders",
        "falls", "rises", "golden-light", "quality", "region", "shop"];
    private static readonly string[] Derived = ["glim", "name", "race", .. Parts, .. Parts.Select(Old), Old("head")];

    private readonly Dictionary<string, string> _values;

    private GlimFamily(Dictionary<string, string> values) => _values = values;

    /// <summary>
    /// Parsing can't fail here, since Read returns no family whose block isn't a number.
    /// </summary>
    public int Block => int.Parse(_values["block"]);

    /// <summary>Null for what this family lacks.</summary>
    public string? this[string name] => _values.GetValueOrDefault(name);

    /// <summary>
    /// A property, because the static fields above use it while they are being set; a field
    /// declared down here would still be null then.
    /// </summary>
    private static string[] Parts => ["ear", "tail", "back", "crest"];

    /// <summary>
    /// True even for a name that a family lacks: GlimBook leaves a line out for a known name
    /// without value, but lets unknown words stand.
    /// </summary>
    public static bool Knows(string name) => IsWritten(name) || Derived.Contains(name);

    /// <param name="drawn">The names of what is drawn for creatures.</param>
    public static GlimFamily? Read(SourceFile file, IReadOnlySet<string> drawn, Report report)
    {
        var values = new Dictionary<string, string>();
        // A name given twice keeps its last value. A bad line is reported, but doesn't by itself
        // make the result null.
        foreach (var line in TextLine.Read(file))
            if (line.Text.Split(' ', 2) is [var name, var value] && IsWritten(name))
                values[name] = value.Trim();
            else
                report.Error(line.Place, $"one of {string.Join(", ", Needed.Concat(Optional))} and its value wanted");
        // The order matters: ground is looked up only once all needed names are present.
        if (int.TryParse(values.GetValueOrDefault("block"), out var block) && Needed.All(values.ContainsKey)
            && Grounds.Contains(values["ground"]))
        {
            Derive(values, drawn, file.Name, block);
            return new GlimFamily(values);
        }

        report.Error(
            new Place(file.Shown, 1),
            $"{string.Join(", ", Needed)} wanted: a number as block, as ground one of {string.Join(", ", Grounds)}");
        return null;
    }

    private static bool IsWritten(string name) => Needed.Contains(name) || Optional.Contains(name);

    private static void Derive(Dictionary<string, string> values, IReadOnlySet<string> drawn, string glim, int block)
    {
        values["glim"] = glim;
        values["name"] = char.ToUpperInvariant(glim[0]) + glim[1..];
        // Counted from 1 in the order of Grounds, so fire gives 3; reordering them changes the
        // races.
        values["race"] = $"{Array.IndexOf(Grounds, values["ground"]) + 1}";
        // TryAdd lets the file's own value win. Block 7 otherwise gives elders 1076, golden-light
        // 71 and shop 107.
        values.TryAdd("taller", "0");
        values.TryAdd("elders", $"{1006 + 10 * block}");
        values.TryAdd("golden-light", $"{10 * block + 1}");
        values.TryAdd("quality", "3");
        values.TryAdd("shop", $"{100 + block}");
        values[Old("head")] = values.ContainsKey(Aged("head")) ? $"{glim}-elder-head" : $"{glim}-head";
        foreach (var part in Parts)
        {
            var (young, old) = ($"{glim}-{part}", $"{glim}-elder-{part}");
            // The family's own drawing goes before the shared one; with neither, the name stays
            // unset and reads as null.
            if (drawn.Contains(young))
                values[part] = young;
            else if (drawn.Contains($"glim-{part}"))
                values[part] = $"glim-{part}";
            // An aged value in the file counts as much as a drawn elder part, even where the young
            // one is missing.
            if (values.ContainsKey(Aged(part)) || drawn.Contains(old))
                values[Old(part)] = old;
            else if (values.ContainsKey(part))
                values[Old(part)] = young;
        }
    }

    private static string Aged(string part) => $"aged-{part}";

    private static string Old(string part) => $"old-{part}";
}
