/*
 * Tests small extension methods, mostly on strings, through a table of finished results, and the
 * building of a query string from an object's properties in a test of its own.
 */
using System.Text.Json.Serialization;
using OrvoFramework.Extend;

namespace OrvoFramework.Tests.Core;

public sealed class ExtensionTests
{
    /// <summary>
    /// The shortcuts run while this table is built, so one that throws fails the whole theory and
    /// not just its row. A malformed format text comes back unchanged. Replacing a string finds ab
    /// and AB but leaves Ab, whereas replacing a character catches both cases.
    /// </summary>
    public static TheoryData<object?, object?> Texts => new()
    {
        { "a{0}".Format(), "a{0}" },
        { "a{0}".Format(1.5), "a1.5" },
        { "a{0".Format(1), "a{0" },
        { "12".ToInt(), 12 },
        { "1x".ToInt(7), 7 },
        { "1.5".ToFloat(), 1.5f },
        { "abc".Cut(5), "abc" },
        { "abc".Cut(-1), "" },
        { "abc".CutLast(2), "bc" },
        { "abc".Reverse(), "cba" },
        { "aAa".ReplaceIgnoreCase('a', 'b'), "bbb" },
        { "abABAb".ReplaceIgnoreCase("ab", "x"), "xxAb" },
        { "abcab".RemoveString("ab", "c"), "" },
        { "1,,2".SplitTo<string>(',').Length, 3 },
        { "1,,2".SplitTo<int>(StringSplitOptions.RemoveEmptyEntries, ',').Sum(), 3 },
        { "a龙".HasChinese(), true },
        { "Abc".StartsWithIgnoreCase("aB"), true },
        { "2026-01-31".IsDateTime("yyyy-MM-dd"), true },
        { typeof(Dictionary<string, List<Request>>).GetSimpleName(), "Dictionary<String, List<Request>>" },
        { EnumEx.Count<DayOfWeek>(), 7 },
    };

    [Theory]
    [MemberData(nameof(Texts), DisableDiscoveryEnumeration = true)]
    public void ShortcutsAnswer(object? actual, object? expected) => Assert.Equal(expected, actual);

    [Fact]
    public void ARequestIsASortedQueryOfWhatItHolds()
    {
        Assert.Equal("", new Request().GetQueryString());
        var request = new Request { Id = 7, Ages = [1, 2, 3], Counts = new() { ["a"] = 1 } };
        // Entries are sorted by name, not by declaration, and id comes from the JSON attribute.
        // Properties that are null are left out, which is why an empty request gives an empty
        // text.
        Assert.Equal("\"Ages\"=[1,2,3]&\"Counts\"={a:1}&\"id\"=7", request.GetQueryString());
    }

    private sealed class Request
    {
        [JsonPropertyName("id")]
        public int? Id { get; set; }

        public List<int>? Ages { get; set; }

        public Dictionary<string, int>? Counts { get; set; }
    }
}
