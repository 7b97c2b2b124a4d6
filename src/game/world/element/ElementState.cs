namespace OrvoGame.World.Element;

/// <summary>What can be done with an element. On locked land only <see cref="Merge"/> is left of it.</summary>
[Flags]
public enum ElementState
{
    None = 0,
    Merge = 1,
    Moved = 2,
    Collect = 4,
    BeAttack = 8,
    BeAttackByEnemy = 16,
}
