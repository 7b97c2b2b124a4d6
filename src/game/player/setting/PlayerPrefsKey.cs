namespace OrvoGame.Player;

/// <summary>What the game keeps on this device beside the save. Switches are 1 and 0.</summary>
public static class PlayerPrefsKey
{
    public const string KeyMusic = "setting_music";
    public const string KeySound = "setting_sound";

    /// <summary>The UTC day of the last status report, as MM/dd/yyyy.</summary>
    public const string UTCTime = "UTCTime";
}
