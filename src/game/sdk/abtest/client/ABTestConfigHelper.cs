/*
 * Keeps the A/B test configuration in use and its cached copy on disk. The constructor takes the
 * cache as it is when the app version is unchanged; otherwise it resolves the built-in defaults
 * for the group and merges them over the cache. Update later merges an answer from the backend
 * over the current configuration, then checks, applies and saves it. Config stays null after
 * construction if the defaults were needed and could not be resolved.
 */
using System.Globalization;
using System.Text;
using System.Text.Json;

namespace ABTest.Helper;

/// <summary>The configuration in use: the cached one, over which each new version lays its defaults.</summary>
public sealed class ABTestConfigHelper
{
    /// <summary>In letters. Each answer adds to what is cached, and all of it is read at every start.</summary>
    private const int LongestConfig = 256 << 10;

    public ABTestConfigHelper(int groupID, ABTestSettings settings)
    {
        // Set first, because ResolveDefaults reads it.
        GroupID = groupID;
        var cache = LoadLocalConfig();
        if (cache is not null && Host.Preferences.GetText(ABTestDefine.LastAppVersionKey) == AppInfo.Version)
            ApplyConfig(cache);
        else
            ResolveDefaults(cache, settings);
        // Written only after the comparison above, which needs the version of the previous start.
        Host.Preferences.Set(ABTestDefine.LastAppVersionKey, AppInfo.Version);
    }

    public static string CachePath => Path.Combine(Host.Setup.Folders.Persistent, ABTestDefine.LocalCacheConfigName);

    public int GroupID { get; }

    public ABTestConfig? Config { get; private set; }

    /// <summary>Objects are merged and arrays joined; else the second's value holds, unless it is null.</summary>
    public static string MergeConfig(string? config1, string config2)
    {
        if (string.IsNullOrEmpty(config1))
            return config2;
        using var first = JsonDocument.Parse(config1);
        using var second = JsonDocument.Parse(config2);
        return JsonExtension.Write(json => Merge(json, first.RootElement, second.RootElement));
    }

    /// <summary>
    /// Lays the backend's configuration over this one. A useless one throws and changes nothing; after one that grows
    /// too long the next start begins anew, with the defaults.
    /// </summary>
    public void Update(string config, int versionCode)
    {
        var text = MergeConfig(Config?.Text, config);
        if (text.Length > LongestConfig)
        {
            // Removing the file is enough: the next start finds no cache, so it resolves the
            // defaults even under the same app version. The configuration in use stays for this
            // run.
            File.Delete(CachePath);
            throw new JsonException($"A configuration of {text.Length} letters.");
        }
        // Throws if the parameters or the tag are missing, before Config or the cache has been
        // touched.
        var merged = ABTestConfig.Parse(text);
        ApplyConfig(merged);
        ABTestManager.Log(" newConfig:" + merged.Text);

        // The backend doesn't send again what the version code says is here.
        if (SaveConfigToCache(merged.Text))
            Host.Preferences.Set(ABTestDefine.VersionKey, versionCode);
    }

    /// <summary>A damaged cache counts as none.</summary>
    private static ABTestConfig? LoadLocalConfig()
    {
        if (!File.Exists(CachePath))
            return null;
        try
        {
            var cache = ABTestConfig.Parse(File.ReadAllText(CachePath));
            ABTestManager.Log(" configHelper LoadCache success :" + cache.Text);
            return cache;
        }
        catch (Exception exception)
        {
            ABTestManager.LogError($" Load local config failed: {exception}");
            return null;
        }
    }

    /// <summary>
    /// False keeps Update from storing the version code, which would otherwise claim an answer that
    /// the next start can't find.
    /// </summary>
    private static bool SaveConfigToCache(string configText)
    {
        try
        {
            AtomicFile.Write(CachePath, Encoding.UTF8.GetBytes(configText));
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            ABTestManager.LogError($" Save config to cache failed {exception}");
            return false;
        }
    }

    /// <summary>
    /// Writes the merged value straight to the output, calling itself for each shared key. Merging
    /// {"a":1,"b":[1]} with {"a":2,"b":[2],"c":3} gives {"a":2,"b":[1,2],"c":3}.
    /// </summary>
    private static void Merge(Utf8JsonWriter json, JsonElement older, JsonElement newer)
    {
        switch (older.ValueKind, newer.ValueKind)
        {
            case (JsonValueKind.Object, JsonValueKind.Object):
                json.WriteStartObject();
                foreach (var property in older.EnumerateObject())
                {
                    json.WritePropertyName(property.Name);
                    // A key that the newer object lacks is passed as an undefined element, which
                    // ends in the case that keeps the older value.
                    Merge(json, property.Value, newer.Find(property.Name) ?? default);
                }
                // Adds only the keys that the older object lacks; the shared ones are already
                // written and would appear twice.
                foreach (var property in newer.EnumerateObject())
                    if (older.Find(property.Name) is null)
                        property.WriteTo(json);
                json.WriteEndObject();
                break;
            case (JsonValueKind.Array, JsonValueKind.Array):
                json.WriteStartArray();
                // Equal items are not dropped: [1,2] and [2] give [1,2,2], so arrays grow with
                // each merge that brings items.
                foreach (var item in older.EnumerateArray().Concat(newer.EnumerateArray()))
                    item.WriteTo(json);
                json.WriteEndArray();
                break;
            case (_, JsonValueKind.Null or JsonValueKind.Undefined):
                older.WriteTo(json);
                break;
            default:
                newer.WriteTo(json);
                break;
        }
    }

    private void ResolveDefaults(ABTestConfig? cache, ABTestSettings settings)
    {
        try
        {
            var defaults = BuiltInTexts.Read(settings.DefaultConfigPath)
                ?? throw new FileNotFoundException(null, settings.DefaultConfigPath);
            var resolved = ParseDefaultConfig.GetConfig(
                defaults, GroupID.ToString(CultureInfo.InvariantCulture), settings.Country, settings.Version);
            // The defaults come second and so win over cached values, while keys that only the
            // cache has survive. Without a cache the defaults stand alone.
            var config = ABTestConfig.Parse(MergeConfig(cache?.Text, resolved));
            ApplyConfig(config);
            SaveConfigToCache(config.Text);
            // The defaults now lie over the backend's last answer, so its version code no longer
            // describes what is here.
            Host.Preferences.Set(ABTestDefine.VersionKey, 0);
        }
        catch (Exception exception)
        {
            ABTestManager.LogError($" Resolve default config failed: {exception}");
        }
    }

    private void ApplyConfig(ABTestConfig config)
    {
        Config = config;
        ABTestManager.Log("ApplyConfig: " + config.Text);
    }
}
