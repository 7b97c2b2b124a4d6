namespace Tolvan.Engine;

/// <summary>The two tags of texts: &lt;color=#rrggbb&gt; and &lt;/color&gt;.</summary>
internal static class ColorTag
{
    private const string Start = "<color=";
    private const string End = "</color>";

    /// <summary>The length of a tag at the start of the text, 0 without one; the end tag gives no colour.</summary>
    public static int Read(ReadOnlySpan<char> text, out Color? color)
    {
        color = null;
        if (text.StartsWith(End))
            return End.Length;
        if (!text.StartsWith(Start))
            return 0;
        var close = text.IndexOf('>');
        if (close < 0 || !Color.TryParse(text[Start.Length..close], out var value))
            return 0;
        color = value;
        return close + 1;
    }
}
