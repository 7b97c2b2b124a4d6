namespace Tolvan.Content.Lint.Rules;

/// <summary>What can be done with an element, under the game's names.</summary>
public static class ElementState
{
    public const int Merge = 1;
    public const int Moved = 2;
    public const int Collect = 4;
    public const int BeAttack = 8;
    public const int BeAttackByEnemy = 16;
}
