/*
 * Fills one dictionary from the Lang table and hands Get to the host as its source of texts.
 * SetZone reloads it when the zone changes; ConfigManager must have read the table before EnUs is
 * loaded.
 */
using OrvoFramework.Extend;
using OrvoGame.Config;

namespace OrvoGame;

/// <summary>Every text the player sees, by its id.</summary>
public static class Lang
{
    private static readonly Dictionary<int, string> TextList = [];
    private static LangZone _zone;

    public enum LangZone : byte
    {
        None,
        EnUs,
        ZhCn,
    }

    public static void SetZone(LangZone zone)
    {
        // The zone starts as None, so a first SetZone(None) loads nothing.
        if (zone == _zone)
            return;
        _zone = zone;
        Load();
    }

    public static void Load()
    {
        // Emptied first, because Add throws on an id that is already there.
        TextList.Clear();
        if (_zone == LangZone.EnUs)
            foreach (var line in ConfigManager.Lang.GetLineList().Values)
                TextList.Add(line.ID, line.En);
        Host.Texts = Get;
    }

    /// <summary>A missing text shows its id.</summary>
    public static string Get(int key) => TextList.TryGetValue(key, out var text) ? text : $"<{key}>";

    public static string Get<T>(int key, T value) => Get(key).Format(value);

    public static string Localize(int key) => Get(key);
}
