namespace OrvoGame.Home.Chain;

public enum ChainUnlockState : byte
{
    Lock,
    Unlock,

    /// <summary>Found, and its reward is still to be had.</summary>
    New,
}
