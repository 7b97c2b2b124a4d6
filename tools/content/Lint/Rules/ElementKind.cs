namespace Tolvan.Content.Lint.Rules;

/// <summary>The kinds of elements that the rules ask for.</summary>
public static class ElementKind
{
    public const int Egg = 2;
    public const int BlessingOrb = 3;
    public const int BuildSite = 4;
    public const int House = 5;
    public const int WoodStore = 6;
    public const int CoinStore = 7;
    public const int Coin = 8;
    public const int Gem = 9;
    public const int Wood = 10;
    public const int Variant = 14;
    public const int OrbContainer = 15;
    public const int Box = 16;
    public const int Point = 17;
    public const int Upgradable = 18;
    public const int Blessing = 19;
    public const int LandHealer = 20;
    public const int Jar = 21;
    public const int Portal = 23;
    public const int BundleBox = 25;

    public static bool ActsAtOnce(int kind) => kind is Blessing or LandHealer or Portal;
}
