namespace Tolvan.Content.Lint;

/// <summary>What the places of texts allow: how many arguments a text gets and about how many letters fit.</summary>
internal sealed class TextRoom
{
    public Dictionary<int, int> Arguments { get; } = [];

    public Dictionary<int, int> Letters { get; } = [];
}
