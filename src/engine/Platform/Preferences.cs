/*
 * Keeps named texts in memory and mirrors them to a JSON file. The file is read on the first
 * access to a value; after that Set and Delete only change the dictionary and mark it as changed.
 * Both flushes turn the dictionary into bytes on the calling thread and then write them, either at
 * once or in a task, so the task never touches the dictionary. One write runs at a time.
 */
using System.Globalization;
using System.Text.Json;

namespace Tolvan.Engine;

/// <summary>Small values kept by name on this device. What a frame changes is on disk soon after its end.</summary>
public sealed class Preferences
{
    private const float RetrySeconds = 30;

    private readonly string _path;
    private readonly Lazy<Dictionary<string, string>> _values;
    private bool _hasChanged;
    /// <summary>
    /// Set before each write and cleared only once it succeeds, so a time that remains after the
    /// write means that it failed.
    /// </summary>
    private double? _failedAt;
    private Task _writing = Task.CompletedTask;

    internal Preferences(string folder)
    {
        _path = Path.Combine(folder, "preferences.json");
        _values = new Lazy<Dictionary<string, string>>(Read);
    }

    /// <summary>
    /// A write that was encoded at 100 s and failed is due again from 130 s, or as soon as the
    /// program has quit, even if no value changed since.
    /// </summary>
    private bool IsDue => _hasChanged
        || (_failedAt is { } time && (Host.HasQuit || Host.Clock.RealSeconds - time >= RetrySeconds));

    public int GetInt(string key, int otherwise = 0) =>
        int.TryParse(Find(key), CultureInfo.InvariantCulture, out var value) ? value : otherwise;

    public string GetText(string key, string otherwise = "") => Find(key) ?? otherwise;

    public void Set(string key, int value) => Set(key, value.ToString(CultureInfo.InvariantCulture));

    public void Set(string key, string value)
    {
        if (Find(key) == value)
            return;
        _values.Value[key] = value;
        _hasChanged = true;
    }

    public bool Has(string key) => Find(key) is not null;

    /// <summary>
    /// Or-ing keeps an earlier unsaved change marked when this key doesn't exist.
    /// </summary>
    public void Delete(string key) => _hasChanged |= _values.Value.Remove(key);

    /// <summary>Brings changes to the disk now. A failed write is tried again later, and at the end.</summary>
    public void Flush()
    {
        // A write in the background must end first: it uses the same path, and its outcome decides
        // whether another one is due.
        _writing.Wait();
        if (IsDue || (_values.IsValueCreated && !File.Exists(_path))) // somebody may have moved it away
            Store(Encode());
    }

    /// <summary>The same, but no frame waits for the disk.</summary>
    internal void FlushBesideGame()
    {
        if (!Host.Setup.HasThreads)
            Flush();
        else if (_writing.IsCompleted && IsDue)
            _writing = StoreBesideGame(Encode());
    }

    private string? Find(string key) => _values.Value.GetValueOrDefault(key);

    private byte[] Encode()
    {
        (_hasChanged, _failedAt) = (false, Host.Clock.RealSeconds);
        var bytes = new MemoryStream();
        using (var json = new Utf8JsonWriter(bytes, new JsonWriterOptions { Indented = true }))
        {
            json.WriteStartObject();
            foreach (var (key, value) in _values.Value)
                json.WriteString(key, value);
            json.WriteEndObject();
        }

        return bytes.ToArray();
    }

    private Task StoreBesideGame(byte[] content) => Task.Run(() => Store(content));

    private void Store(byte[] content) => Guard.Run(() =>
    {
        AtomicFile.Write(_path, content, isPrivate: true);
        _failedAt = null;
    });

    private Dictionary<string, string> Read()
    {
        if (!File.Exists(_path))
            return [];
        try
        {
            using var json = JsonDocument.Parse(BusyFile.Read(_path));
            // A number in place of a text, or a name that occurs twice, throws here and so counts
            // as damage, just like broken JSON.
            return json.RootElement.EnumerateObject().ToDictionary(item => item.Name, item => item.Value.GetString()!);
        }
        catch (Exception exception) when (exception is JsonException or InvalidOperationException or ArgumentException)
        {
            BusyFile.Move(_path, _path + ".damaged");
            Log.Error($"The preferences were damaged and are set aside: {exception.Message}");
            return [];
        }
    }
}
