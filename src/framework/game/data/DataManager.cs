namespace OrvoFramework.Game;

/// <summary>The configuration tables by file name, such as "lang.ob".</summary>
public static class DataManager
{
    private static readonly Dictionary<string, DataTable> DataList = [];

    public static bool Startup()
    {
        DataList.Clear();
        return true;
    }

    /// <summary>The tables stay until the next start.</summary>
    public static void Shutdown()
    {
    }

    /// <summary>Calls back with whether the table is good; not at all when it was asked for before.</summary>
    public static void Load(AssetUri uri, Action<bool>? callback)
    {
        var table = new DataTable(uri.AssetName);
        if (!DataList.TryAdd(table.Name, table))
            return;
        AssetManager.CreateDataAsync(uri, data =>
        {
            var isParsed = table.Parse(data);
            if (!isParsed)
                DataList.Remove(table.Name);
            callback?.Invoke(isParsed);
        });
    }

    /// <summary>Empty while its file is on the way.</summary>
    public static DataTable? GetTable(string name) => DataList.GetValueOrDefault(name);

    public static DataLine? GetLine(string name, int id) => GetTable(name)?.Line(id);

    public static T? GetData<T>(string name, int id, string key) =>
        GetLine(name, id) is { } line ? line.Get<T>(key) : default;
}
