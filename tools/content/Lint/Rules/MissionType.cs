/*
 * Names the numbers in the sort column of world_mission that the rules compare with. MissionRules
 * imports them with using static, so a bare name such as HaveElement there is one of these. They
 * must equal the values in the tables, and gaps such as 12 and 25 are numbers without a name here.
 */
namespace Tolvan.Content.Lint.Rules;

/// <summary>What missions count, under the game's names, as far as the rules ask for it.</summary>
public static class MissionType
{
    public const int MergeElement = 1;
    public const int MergeNpc = 2;
    public const int GetElement = 3;
    public const int GetNpc = 4;
    public const int HaveElement = 5;
    public const int HaveNpc = 6;
    public const int MergeFiveElement = 7;
    public const int MergeFiveNpc = 8;
    public const int ForceCollectWork = 9;
    public const int GetFloating = 10;
    public const int ClickProduce = 11;
    public const int HaveUnlockStone = 13;
    public const int OpenLootOrb = 14;
    public const int BuildWork = 15;
    public const int UnlockStone = 16;
    public const int AutoProduce = 17;
    public const int HavePoint = 18;
    public const int GetNpcWithLevel = 19;
    public const int OpenAnyBox = 20;
    public const int OpenBox = 21;
    public const int GetResElement = 22;
    public const int OpenBlessingOrb = 23;
    public const int MergeAnyElement = 24;
    /// <summary>
    /// MissionRules refuses this sort for missions in the three slots.
    /// </summary>
    public const int CompleteLevel = 26;
    public const int HaveDragonPower = 27;
    public const int CollectWorkAny = 28;
    public const int CollectWork = 29;
    public const int MergeAnyFiveElement = 30;
    public const int GetPoint = 31;
    public const int HadElement = 32;
    public const int HadNpc = 33;
    /// <summary>
    /// DailyRules refuses this sort in daily tasks and in the pass tasks it checks.
    /// </summary>
    public const int WatchAds = 34;
    public const int UnlockFog = 37;
}
