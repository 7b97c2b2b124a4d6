/*
 * Searches the source for calls that the compiler accepts but this code base doesn't want, and
 * names each by file and line.
 */
using System.Text.RegularExpressions;

namespace Tolvan.Content.Tests;

/// <summary>What the compiler tells no newcomer.</summary>
public partial class HouseRuleTests
{
    [Fact]
    public void EventsAreSentWithSendGuarded()
    {
        var source = Path.GetFullPath(Path.Combine(ContentFolder.Find(), "../src"));
        // Index counts from 0 and editors from 1, hence the 1 added below.
        var places = Directory.GetFiles(source, "*.cs", SearchOption.AllDirectories).SelectMany(file =>
            File.ReadLines(file).Index().Where(static line => Unguarded().IsMatch(line.Item))
                .Select(line => $"{Path.GetRelativePath(source, file)}:{line.Index + 1}"));
        Assert.Empty(places);
    }

    /// <summary>
    /// The last `\b` lets SendGuarded pass, as no word ends after its Send. It is a search of plain
    /// text, so a comment that names the call counts too.
    /// </summary>
    [GeneratedRegex(@"\bEventManager\.Send\b")]
    private static partial Regex Unguarded();
}
