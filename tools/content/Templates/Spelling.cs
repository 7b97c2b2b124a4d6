namespace Tolvan.Content.Templates;

internal static class Spelling
{
    /// <summary>For the end of a message: the known word that was probably meant.</summary>
    public static string Hint(string word, IEnumerable<string> known)
    {
        var nearest = known.Select(other => (Word: other, Distance: Distance(word, other))).DefaultIfEmpty()
            .MinBy(pair => pair.Distance);
        return nearest.Word is not null && nearest.Distance <= 1 + word.Length / 4
            ? $"; did you mean {nearest.Word}?"
            : "";
    }

    /// <summary>How many letters must be changed, put in or left out.</summary>
    private static int Distance(string from, string to)
    {
        var row = Enumerable.Range(0, to.Length + 1).ToArray();
        for (var i = 0; i < from.Length; i++)
        {
            var corner = row[0]++;
            for (var j = 0; j < to.Length; j++)
            {
                var change = corner + (char.ToLowerInvariant(from[i]) == char.ToLowerInvariant(to[j]) ? 0 : 1);
                corner = row[j + 1];
                row[j + 1] = Math.Min(change, Math.Min(row[j], corner) + 1);
            }
        }

        return row[^1];
    }
}
