/*
 * Gathers messages with their places, and sorts and words them only when they are read.
 */
namespace Tolvan.Content;

/// <summary>
/// With a Line of 0 or less, a message names the file alone.
/// </summary>
public readonly record struct Place(string File, int Line);

/// <summary>Everything found wrong in one run, errors apart from warnings.</summary>
public sealed class Report
{
    private readonly List<(Place Place, string Message)> _errors = [];
    private readonly List<(Place Place, string Message)> _warnings = [];

    public bool HasErrors => _errors.Count > 0;

    public IEnumerable<string> Errors => Lines(_errors);

    public IEnumerable<string> Warnings => Lines(_warnings);

    public void Error(Place place, string message) => _errors.Add((place, message));

    public void Warning(Place place, string message) => _warnings.Add((place, message));

    public void Add(Report other)
    {
        _errors.AddRange(other._errors);
        _warnings.AddRange(other._warnings);
    }

    public void Print(TextWriter output)
    {
        foreach (var warning in Warnings)
            output.WriteLine($"warning: {warning}");
        foreach (var error in Errors)
            output.WriteLine($"error: {error}");
        // Counts the printed lines, so the same message for the same place counts once, however
        // often it was added.
        output.WriteLine($"{Errors.Count()} errors, {Warnings.Count()} warnings");
    }

    /// <summary>
    /// Lines sort as numbers, 9 before 12, and messages of one line keep the order they came in.
    /// The result is lazy: each walk sorts anew and sees what was added since.
    /// </summary>
    private static IEnumerable<string> Lines(List<(Place Place, string Message)> found) =>
        found.OrderBy(item => item.Place.File, StringComparer.Ordinal)
            .ThenBy(item => item.Place.Line)
            .Select(item => item.Place.Line > 0
                ? $"{item.Place.File}:{item.Place.Line}: {item.Message}"
                : $"{item.Place.File}: {item.Message}")
            .Distinct();
}
