/*
 * Turns ids and table names into AssetUri values, each a folder and a name within it. The methods
 * that take an id look up its table row and pass the row's Icon or Res to a Format method, which
 * holds the folder for that kind of picture. Nothing is loaded here, nor is it checked that the
 * asset exists. Currency and gem pictures come from Configure instead, the gem heaps by amount,
 * with steps after 150, 500 and 1500 and, in the store, 2500.
 */
using OrvoFramework.Game;
using OrvoGame.ABTest;
using OrvoGame.Config;
using OrvoGame.Player.Currency;

namespace OrvoGame.Helper;

/// <summary>Where pictures, models, maps and sounds are found by the names that the tables hold.</summary>
public static partial class WorldHelper
{
    /// <summary>Null for an unknown id, as all that ask for an id.</summary>
    public static AssetUri? GetElementIconUri(int elementId) =>
        ConfigManager.Element[elementId] is { } element ? FormatIconElementUri(element.Icon) : null;

    public static AssetUri? GetNpcIconUri(int npcId) =>
        ConfigManager.Npc[npcId] is { } npc ? FormatIconNpcUri(npc.Icon) : null;

    /// <summary>
    /// IsNpc decides by range alone, 1001 to 9998; any other id is looked up as an element and
    /// gives null if that table lacks it.
    /// </summary>
    public static AssetUri? GetElementOrNpcIconUri(int id) => IsNpc(id) ? GetNpcIconUri(id) : GetElementIconUri(id);

    public static AssetUri? GetTalentIconUri(int ID) =>
        ConfigManager.Talent[ID] is { } talent ? FormatIconTalentUri(talent.Icon) : null;

    /// <summary>
    /// Uses the row's Res, the picture on the map, where GetElementIconUri uses its Icon.
    /// </summary>
    public static AssetUri? GetElementUri(int elementId) =>
        ConfigManager.Element[elementId] is { } element ? FormatElementUri(element.Res) : null;

    public static AssetUri FormatIconElementUri(string name) => new("atlas/icon/element", name);

    public static AssetUri FormatIconNpcUri(string name) => new("atlas/icon/npc", name);

    public static AssetUri FormatIconTalentUri(string name) => new("atlas/icon/talent", name);

    public static AssetUri FormatElementUri(string name) => new("atlas/element", name);

    public static AssetUri FormatMainUri(string name) => new("atlas/main", name);

    public static AssetUri FormatChainIconUri(string name) => new("atlas/icon/chain", name);

    public static AssetUri FormatFloorUri(string name) => new("atlas/floor", name);

    public static AssetUri FormatIapUri(string name) => new("atlas/iap", name);

    /// <summary>
    /// Missions may show either kind, and only the name tells which: it must begin with "icon_npc",
    /// in just that case, to be sought in the npc atlas.
    /// </summary>
    public static AssetUri FormatIconMissionUri(string name) =>
        name.StartsWith("icon_npc", StringComparison.Ordinal) ? FormatIconNpcUri(name) : FormatIconElementUri(name);

    public static AssetUri GetNpcAttackUri(int race) => new("sfx/combat", $"npc_{race}_attack");

    public static AssetUri GetNpcTemplateUri(string name) => Configure.Npc.GetNpcTemplate(name);

    /// <summary>
    /// The index is padded to five digits, so 7 gives "map00007.ob"; a longer one keeps all its
    /// digits.
    /// </summary>
    public static AssetUri GetNormalMapUri(int index) => new("data/map", $"map{index:00000}.ob");

    /// <summary>
    /// The file is named as in GetNormalMapUri; only the folder, made from test and group, sets a
    /// test's map apart.
    /// </summary>
    public static AssetUri GetABTestMapUri(string testName, string groupName, int index) =>
        new(ABTestConfigure.FormatAssetUriPath(testName, groupName), $"map{index:00000}.ob");

    public static AssetUri GetUiAudioUri(string name) => new("Ui", name);

    /// <summary>
    /// Any type other than wood and gem gets the coin, so a new currency shows as coins until it
    /// has a case here.
    /// </summary>
    public static AssetUri GetCurrencyTypeIcon(CurrencyType type) => type switch
    {
        CurrencyType.Wood => Configure.Common.WoodIconUri,
        CurrencyType.Gem => Configure.Common.GemIconUri,
        _ => Configure.Common.CoinIconUri,
    };

    /// <summary>The more gems, the larger the heap.</summary>
    public static AssetUri GetGemIconUri(int gemCount) => Configure.Common.GemIconUriList[gemCount switch
    {
        > 0 and <= 150 => 0,
        > 500 and <= 1500 => 2,
        > 1500 => 3,
        _ => 1,
    }];

    /// <summary>The same in the store, whose heaps are finer.</summary>
    public static AssetUri GetGemUri(int gemCount) => Configure.IAP.GemUriList[gemCount switch
    {
        > 0 and <= 150 => 4,
        > 500 and <= 1500 => 2,
        > 1500 and <= 2500 => 1,
        > 2500 => 0,
        _ => 3,
    }];
}
