/*
 * Compares what content holds with what source code and other content name. The first test gathers
 * all names from string literals, table cells and template attributes, and lists the effects and
 * windows that none of them covers. The second sets the texts' code names against their uses in
 * code. Both read the real content and the source folder beside it, and take the code as one long
 * string.
 */
using System.Text.RegularExpressions;
using Tolvan.Content.Catalogue;
using Tolvan.Content.Lint;
using Tolvan.Content.Tables;

namespace Tolvan.Content.Tests;

/// <summary>Every effect and window has its place: code, a table or another template names it.</summary>
public partial class LeftoverTests
{
    /// <summary>Ready for what may come; until then only `tests/shots` draws them.</summary>
    private static readonly string[] Spares =
    [
        "GemProductContent", "ShopItem", "ToastDragonUI",
        "eff_chain_aim", "eff_charge_bundle", "eff_common_npcreward", "eff_eventchest32", "eff_eventchest33",
        "eff_fog_guide", "eff_gem_increase", "eff_gold_increase", "eff_wood_increase",
        "eff_guide_arrow_1", "eff_guide_arrow_2", "eff_guide_arrow_4",
        "eff_guide_merge_flower3", "eff_guide_merge_leaf", "eff_guide_merge_torch",
        "eff_guide_tap_clear", "eff_guide_tap_flower2", "eff_guide_tap_lifeorb",
        "eff_miwu", "element_award_orb1", "element_award_orb2",
    ];

    /// <summary>What code puts together from fewer of its own, as `eff_{name}`, would fit any name.</summary>
    private const int FewestLetters = 8;

    /// <summary>
    /// Numbered variants count as named when code has the name without its number.
    /// </summary>
    private static readonly char[] Digits = [.. "0123456789"];

    [Fact]
    public void NothingIsMadeForNobody()
    {
        var content = ContentFolder.Find();
        var code = string.Concat(Read(Path.Combine(content, "../src"), "*.cs"));
        var named = Literals().Matches(code).Select(static match => match.Groups[1].Value).ToHashSet();
        // Turns a literal with holes into a pattern: `eff_reward_{n}` becomes `^eff_reward_.+$`.
        // Its 9 letters are enough, whereas `eff_{a}_open` has only 7 and is passed over.
        var patterns = named.Where(static text => Holes().Replace(text, "") is var rest
                && rest.Length < text.Length && rest.Count(char.IsAsciiLetter) >= FewestLetters)
            .Select(static text => new Regex($"^{string.Join(".+", Holes().Split(text).Select(Regex.Escape))}$"))
            .ToArray();
        // Cells are taken whole, so a name counts only where it fills its cell.
        named.UnionWith(Linter.Check(content, new Report())
            .SelectMany(static table => table.Rows.SelectMany(row => table.Columns.Select(column => row.Text(column.Name)))));
        named.UnionWith(Read(content, "*.xml").SelectMany(static text =>
            Values().Matches(text).Select(static match => match.Groups[1].Value)));

        var report = new Report();
        var names = new SourceNames(content, report);
        // Only folders with files directly in them are asked for names. The slashes are made alike
        // first, or the prefixes below would match nothing on Windows.
        var leftovers = Directory.GetDirectories(content, "*", SearchOption.AllDirectories)
            .Where(static folder => Directory.EnumerateFiles(folder).Any())
            .Select(folder => Path.GetRelativePath(content, folder).Replace('\\', '/'))
            .Where(static folder => folder.StartsWith("sfx/") || folder.StartsWith("ui/"))
            .SelectMany(folder => names.In(folder)!.Where(name => !IsNamed(folder, name))).Distinct();
        // Works both ways: a new leftover fails the test, and so does a spare that has come into
        // use or is gone. Take it off the list then.
        Assert.Equal(string.Join(' ', Spares.Order()), string.Join(' ', leftovers.Order()));

        // The last resort is a search of all code for the generated constant; its `\b` keeps a
        // name from passing because a longer one begins with it.
        bool IsNamed(string folder, string name) => named.Contains(name) || named.Contains(name.TrimEnd(Digits))
            || patterns.Any(pattern => pattern.IsMatch(name))
            || Regex.IsMatch(code, $@"ResDefine\.{CatalogueName.OfBundle(folder)}\.{CatalogueName.OfAsset(name)}\b");
    }

    [Fact]
    public void CodeCallsTextsByNameAndUsesEachName()
    {
        var content = ContentFolder.Find();
        var code = string.Concat(Read(Path.Combine(content, "../src"), "*.cs"));
        var used = TextNames().Matches(code).Select(static match => match.Groups[1].Value);
        var named = TableSource.Read(content, "lang", new Report())!.Rows
            .Select(static text => text.CodeName).Where(static name => name.Length > 0);
        // A text with a code name that no `TextId.` mentions fails here.
        Assert.Empty(named.Except(used));
        Assert.Empty(BareTexts().Matches(code).Select(static match => match.Value));
    }

    private static IEnumerable<string> Read(string folder, string pattern) =>
        Directory.GetFiles(folder, pattern, SearchOption.AllDirectories).Select(File.ReadAllText);

    /// <summary>
    /// Catches a number as the first argument, as in `Lang.Get(12`, where a TextId is wanted.
    /// </summary>
    [GeneratedRegex(@"(Lang\.Get|MessageBoxHelper\.Show\w+)\(\s*\d+")]
    private static partial Regex BareTexts();

    [GeneratedRegex(@"\bTextId\.(\w+)")]
    private static partial Regex TextNames();

    /// <summary>
    /// Stops at the line's end, so that a lone quotation mark can't pair up with one further down.
    /// </summary>
    [GeneratedRegex("\"([^\"\\n]+)\"")]
    private static partial Regex Literals();

    /// <summary>
    /// Ends at the first closing brace, so it doesn't see through nested ones.
    /// </summary>
    [GeneratedRegex(@"\{[^}]*\}")]
    private static partial Regex Holes();

    /// <summary>But for the names that templates give themselves.</summary>
    [GeneratedRegex("(?<! name)=\"([^\"]+)\"")]
    private static partial Regex Values();
}
