namespace OrvoGame.Level;

public enum LevelChestStatus : byte
{
    Lock,
    UnLocking,
    UnLock,

    /// <summary>Collected: the slot is free again.</summary>
    Idle,
}
