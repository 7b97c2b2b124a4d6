using System.Text.Json;

namespace ABTest.Helper.Data;

/// <summary>Sets one parameter.</summary>
internal sealed class AbDefaultExperiment
{
    /// <summary>Null without a boundary; an empty one admits everybody too.</summary>
    private readonly List<string?>? _countries;

    public AbDefaultExperiment(JsonElement json)
    {
        Key = json.GetProperty("key").ToString();
        LayerId = json.GetString("layer_id", "");
        Version = json.GetString("version", "");
        IsPublished = json.GetString("event", "") == "exp_published";
        foreach (var group in json.GetProperty("value").EnumerateArray())
            Groups.Add(new(group.GetString("tag", ""), group.GetProperty("value")));
        if (json.GetJObject("boundary") is { } boundary)
            _countries = [.. boundary.GetProperty("countries").EnumerateArray().Select(code => code.GetString())];
    }

    public string Key { get; }

    public string LayerId { get; }

    /// <summary>The oldest version of the game that takes part; empty for all.</summary>
    public string Version { get; }

    /// <summary>Else everybody is in the first group.</summary>
    public bool IsPublished { get; }

    public List<AbDefaultExperimentGroup> Groups { get; } = [];

    private int Reach => _countries switch
    {
        null => int.MaxValue,
        [] => int.MaxValue - 1,
        _ => _countries.Count,
    };

    public bool IsInBoundary(string country) => _countries is null or [] || _countries.Contains(country);

    public bool IsSmallerBoundaryThen(AbDefaultExperiment other) => Reach < other.Reach;
}
