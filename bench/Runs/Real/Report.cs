using System.Text.Json;

namespace Tolvan.Bench.Runs;

/// <summary>A line that the <see cref="Onlooker"/> writes; it holds one of the three.</summary>
internal sealed record Report(View? View = null, SavedGame? Loaded = null, SavedGame? Saved = null)
{
    /// <summary>Null for a line that a kill has cut off.</summary>
    public static Report? Parse(string line)
    {
        try
        {
            return JsonSerializer.Deserialize<Report>(line);
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
