namespace Tolvan.Engine;

/// <param name="Persistent">Writable, kept: saves, preferences, downloaded bundles.</param>
/// <param name="Data">Read-only: the bundles that came with the program.</param>
public sealed record Folders(string Persistent, string Data)
{
    public static Folders Temporary() =>
        new(Path.Combine(Path.GetTempPath(), "tolvan", Guid.NewGuid().ToString("N")), AppContext.BaseDirectory);
}
