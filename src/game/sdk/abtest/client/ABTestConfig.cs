using System.Text.Json;

namespace ABTest.Helper;

/// <summary>A configuration that is fit for use.</summary>
/// <param name="Text">All of it, as it is cached.</param>
/// <param name="Data">Its parameters.</param>
/// <param name="Tag">The player's groups, as far as one user property holds them.</param>
/// <param name="TagPlus">The rest of them.</param>
public sealed record ABTestConfig(string Text, string Data, string Tag, string TagPlus)
{
    private const int LongestTag = 36;

    /// <exception cref="JsonException">It is none.</exception>
    public static ABTestConfig Parse(string text)
    {
        using var json = JsonDocument.Parse(text);
        var root = json.RootElement;
        if (root.GetJObject(ABTestDefine.JsonParseDataKey) is not { } data
            || root.Find(ABTestDefine.JsonParseAbTestTagKey) is not { ValueKind: JsonValueKind.String } groups)
            throw new JsonException("A configuration needs its parameters and its tag.");
        var tag = SortTag(groups.GetString()!);
        return tag.Length > LongestTag
            ? new(text, data.GetRawText(), tag[..LongestTag], tag[LongestTag..])
            : new(text, data.GetRawText(), tag, ABTestDefine.TagDefault);
    }

    public static string SortTag(string tag)
    {
        var pieces = tag.Split(ABTestDefine.AbTestTagSplit, StringSplitOptions.RemoveEmptyEntries);
        Array.Sort(pieces);
        return string.Join(ABTestDefine.AbTestTagSplit, pieces) + ABTestDefine.AbTestTagSplit;
    }
}
