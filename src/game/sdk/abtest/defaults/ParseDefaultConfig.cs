/*
 * Turns the layers and experiments of a configuration text into the JSON for one player: a joined
 * tag and one value for each parameter. GetConfig lets Select drop what the version or country
 * rules out and settle on one experiment per key. For a published one, GetBucket hashes the group
 * id into a bucket of its layer, and the group with that tag supplies the value. No state is kept,
 * and the draw is a hash, so the same input gives the same result.
 */
using System.Globalization;
using System.Text.Json;
using ABTest.Helper.Data;
using OrvoFramework.Helper;

namespace ABTest.Helper;

/// <summary>Makes one player's configuration of the layers and experiments that come with the game.</summary>
public static class ParseDefaultConfig
{
    private const int BucketCount = 100;

    /// <summary>Throws when the text is faulty.</summary>
    public static string GetConfig(string defaultConfig, string abTestGroupId, string country, string versionName)
    {
        // The groups hold elements of this document, so the result must be written before it is
        // disposed.
        using var file = JsonDocument.Parse(defaultConfig);
        var root = file.RootElement;
        var (tag, data) = ("", new List<(string Key, AbDefaultExperimentGroup Group)>());
        foreach (var experiment in Select(root.GetProperty("params"), country, versionName))
        {
            var bucket = experiment.IsPublished ? GetBucket(root, experiment.LayerId, abTestGroupId) : null;
            // A group's Tag is never null, so a null bucket finds nothing: an unpublished
            // experiment uses its first group and adds nothing to the tag. The same happens when a
            // bucket names none of the groups.
            var drawn = experiment.Groups.Find(group => group.Tag == bucket);
            tag += drawn?.Tag;
            data.Add((experiment.Key, drawn ?? experiment.Groups[0]));
        }
        return JsonExtension.Write(json =>
        {
            json.WriteStartObject();
            json.WriteString(ABTestDefine.JsonParseAbTestTagKey, tag);
            json.WriteStartObject(ABTestDefine.JsonParseDataKey);
            foreach (var (key, group) in data)
            {
                json.WritePropertyName(key);
                group.Value.WriteTo(json);
            }
            json.WriteEndObject();
            json.WriteEndObject();
        });
    }

    /// <summary>Part by part; 1.2 is older than 1.2.0.</summary>
    public static int CompareVersion(string oldVersionName, string newVersionName)
    {
        var (first, second) = (oldVersionName.Split('.'), newVersionName.Split('.'));
        // The first part that differs decides, as a number: 1.10 is newer than 1.9, because 10 is
        // more than 9.
        for (var i = 0; i < Math.Min(first.Length, second.Length); i++)
            if (NumberOf(first[i]).CompareTo(NumberOf(second[i])) is not 0 and var order)
                return order;
        return first.Length.CompareTo(second.Length);

        // Throws for a part that isn't a whole number, as in 1.2b.
        static int NumberOf(string part) => int.Parse(part, CultureInfo.InvariantCulture);
    }

    /// <summary>For each key the one that is meant for the fewest countries, the player's among them.</summary>
    private static List<AbDefaultExperiment> Select(JsonElement experiments, string country, string version)
    {
        var kept = new List<AbDefaultExperiment>();
        foreach (var item in experiments.EnumerateArray())
        {
            var experiment = new AbDefaultExperiment(item);
            if ((experiment.Version.Length > 0 && CompareVersion(version, experiment.Version) < 0)
                || !experiment.IsInBoundary(country))
                continue;
            // On a tie the earlier experiment stays. A replacement takes over the old one's place,
            // so the order of the tags follows the first appearance of each key.
            var index = kept.FindIndex(other => other.Key == experiment.Key);
            if (index < 0)
                kept.Add(experiment);
            else if (experiment.IsSmallerBoundaryThen(kept[index]))
                kept[index] = experiment;
        }
        return kept;
    }

    private static string? GetBucket(JsonElement root, string layerId, string groupId)
    {
        var hash = MD5Helpter.GetMD5Hash(layerId + groupId);
        // The last 16 hex digits are read as an unsigned number, so the remainder can't be
        // negative: an ending of 00ff after zeros is 255 and gives bucket 55. Experiments of one
        // layer share the draw. A layer needs 100 buckets, or a high index throws.
        var index = (int)(Convert.ToUInt64(hash[16..], 16) % BucketCount);
        foreach (var layer in root.GetProperty("layers").EnumerateArray())
            if (layer.GetString("id", "") == layerId)
                return layer.GetProperty("buckets")[index].GetString();
        throw new JsonException($"There is no layer {layerId}.");
    }
}
