/*
 * Looks from outside at the files that the program has written: which drafts lie there, whether
 * the JSON files are whole, and whether an orderly end has left anything over.
 */
using System.Text.Json;
using Tolvan.Engine;
using Tolvan.Play;

namespace Tolvan.Bench.Runs;

/// <summary>What the real program has left on the disk.</summary>
internal sealed class PlayerFolder(string path)
{
    public const string Save = "arc.ob";
    public const string Backup = "arc.ob.bak";
    public const string Profile = "start.profile";

    private readonly HashSet<string> _records = [];

    public string Path => path;

    public IEnumerable<string> Drafts => Files.Where(IsDraft);

    /// <summary>
    /// Paths are relative to the folder, the form in which a FileSystemWatcher names files too, so
    /// IsDraft serves for both.
    /// </summary>
    private IEnumerable<string> Files => Directory.GetFiles(path, "*", SearchOption.AllDirectories)
        .Select(file => System.IO.Path.GetRelativePath(path, file));

    public static bool IsDraft(string file) => file.EndsWith(AtomicFile.DraftEnding);

    public byte[] Read(string file) => File.ReadAllBytes(System.IO.Path.Combine(path, file));

    /// <summary>The preferences and what the server remembers: none that was there is gone or spoiled.</summary>
    public void DemandWholeRecords()
    {
        // Names are added and never taken out, so a file seen by an earlier call on the same
        // object and now missing fails in Read with an IOException. An empty one fails as JSON.
        _records.UnionWith(Files.Where(static file => file.EndsWith(".json")));
        foreach (var record in _records)
        {
            try
            {
                JsonDocument.Parse(Read(record)).Dispose();
            }
            catch (Exception exception) when (exception is JsonException or IOException)
            {
                throw new PlayException($"{record} is spoiled: {exception.Message}");
            }
        }
    }

    /// <summary>After an orderly end.</summary>
    public void DemandNoLitter()
    {
        var litter = Files.Where(file => IsDraft(file) || file.Contains(".damaged") || file.Contains(".unusable"));
        Patience.Demand(!litter.Any(), $"Left behind: {string.Join(' ', litter)}");
    }
}
