namespace Tolvan.Content.Lint.Rules;

/// <summary>What makes an element produce, under the game's names.</summary>
public static class FissionType
{
    public const int Click = 1;
    public const int Collect = 2;
    public const int Auto = 3;
    public const int Time = 4;
}
