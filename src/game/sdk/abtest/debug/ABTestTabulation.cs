using System.Text.Json;
using ABTest.Helper;

namespace ABTest;

internal static class ABTestTabulation
{
    private const int IdCount = 100;

    /// <summary>
    /// Starts the client afresh for each id: a line for each value of each parameter, with the ids that get it. No
    /// cache is left, so the next start goes by the id that is entered then.
    /// </summary>
    public static string Make(string configPath, string country)
    {
        var settings = new ABTestSettings(isNewUser: true)
        {
            IsDebug = true, Country = country, DefaultConfigPath = configPath,
        };
        var client = ABTestManager.Instance.Init(settings);
        File.Delete(ABTestConfigHelper.CachePath);
        var found = new List<(string Key, string Value, int Id)>();
        for (var id = 0; id < IdCount; id++)
        {
            ABTestManager.ForceSetPlayerId(id);
            using var data = JsonDocument.Parse(client.Init(settings).GetData() ?? "{}");
            foreach (var parameter in data.RootElement.EnumerateObject())
                found.Add((parameter.Name, parameter.Value.GetRawText(), id));
            File.Delete(ABTestConfigHelper.CachePath);
        }
        return string.Concat(
            from row in found
            group row by row.Key into parameter
            from ids in parameter.GroupBy(static row => row.Value, static row => row.Id)
            select $"[{parameter.Key}]-({ids.Key}):{string.Join(' ', ids)}\n");
    }
}
