using System.Text.Json;

namespace Tolvan.Server;

/// <summary>What the server remembers, a file each. Names are its own, never a caller's.</summary>
internal sealed class Shelf(string folder)
{
    public string PathOf(string file)
    {
        Directory.CreateDirectory(folder);
        return Path.Combine(folder, file);
    }

    /// <summary>A damaged file is set aside, and the record begins anew.</summary>
    public T Read<T>(string name)
        where T : new()
    {
        var path = PathOf(name + ".json");
        try
        {
            return File.Exists(path)
                ? JsonSerializer.Deserialize<T>(File.ReadAllBytes(path), Json.Options) ?? new()
                : new();
        }
        catch (JsonException) // its message can hold an id that logs in
        {
            Log.Error($"{name}.json of the built-in server was damaged and is set aside");
            BusyFile.Move(path, path + ".damaged");
            return new();
        }
    }

    /// <summary>For its owner only: records hold the ids that log in.</summary>
    public void Write<T>(string name, T record) => AtomicFile.Write(
        PathOf(name + ".json"), JsonSerializer.SerializeToUtf8Bytes(record, Json.Options), isPrivate: true);
}
