/*
 * Names the numbers that rules compare with the kind column of world_element, so they must equal
 * the values in the tables. The numbering has gaps, such as 11 to 13.
 */
namespace Tolvan.Content.Lint.Rules;

/// <summary>The game's kinds of elements that the rules ask for, under its names.</summary>
public static class ElementKind
{
    public const int Egg = 2;
    public const int BlessingOrb = 3;
    public const int BuildSite = 4;
    public const int BuildHouse = 5;
    public const int BuildWood = 6;
    public const int BuildCoin = 7;
    public const int Coin = 8;
    public const int Gem = 9;
    public const int Wood = 10;
    public const int Variant = 14;
    public const int OrbContainer = 15;
    public const int Box = 16;
    public const int Point = 17;
    public const int ElementUp = 18;
    public const int BlessingValue = 19;
    public const int BlessingStuff = 20;
    public const int BuildJar = 21;
    public const int TransPortal = 23;
    public const int BundleBox = 25;

    /// <summary>
    /// ElementRules lets only these kinds be 0 x 0, so a kind added here escapes that check.
    /// </summary>
    public static bool ActsAtOnce(int kind) => kind is BlessingValue or BlessingStuff or TransPortal;
}
