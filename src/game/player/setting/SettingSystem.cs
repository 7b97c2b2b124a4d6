using OrvoFramework.Game;
using OrvoGame.Data.Instruction;
using OrvoGame.Helper;

namespace OrvoGame.Player;

/// <summary>How the player likes to merge and tap, and what they want to hear.</summary>
public sealed class SettingSystem
{
    private static readonly string[] OnAtFirst =
        [PlayerPrefsKey.KeyMusic, PlayerPrefsKey.KeySound, PlayerPrefsKey.KeyNotice, PlayerPrefsKey.KeyCombo];

    /// <summary>Where a switch stands, whether or not it counts in this world.</summary>
    public static bool IsOn(string key) => Host.Preferences.GetInt(key, OnAtFirst.Contains(key) ? 1 : 0) == 1;

    /// <summary>Music and sounds as the player has switched them.</summary>
    public static void ApplySound()
    {
        AudioManager.MuteAllMusic(!IsOn(PlayerPrefsKey.KeyMusic));
        AudioManager.MuteAllSound(!IsOn(PlayerPrefsKey.KeySound));
    }

    /// <summary>A thing merges only when it is dropped right onto its like. In the camp only.</summary>
    public bool IsOverlayMerge() => IsOn(PlayerPrefsKey.KeyOverlay) && WorldHelper.IsCampWorld();

    public bool IsMergeCombo() => IsOn(PlayerPrefsKey.KeyCombo);

    /// <summary>
    /// Eggs merge by five and no fewer. In the camp only, and after the first lessons, which have no more than four.
    /// </summary>
    public bool IsMergeFive() => IsOn(PlayerPrefsKey.KeyFive) && WorldHelper.IsCampWorld()
        && InstructionDataManager.Instance.IsNpcNormalPower();

    /// <summary>Valuable things ask before a tap uses them.</summary>
    public bool IsTapConfirm() => IsOn(PlayerPrefsKey.KeyHigh);

    public void SetOverlayMerge(bool isOpen) => Set(PlayerPrefsKey.KeyOverlay, isOpen);

    public void SetMergeCombo(bool isOpen) => Set(PlayerPrefsKey.KeyCombo, isOpen);

    public void SetMergeFive(bool isOpen) => Set(PlayerPrefsKey.KeyFive, isOpen);

    public void SetTapConfirm(bool isOpen) => Set(PlayerPrefsKey.KeyHigh, isOpen);

    public void SetMusic(bool isOpen)
    {
        Set(PlayerPrefsKey.KeyMusic, isOpen);
        ApplySound();
    }

    public void SetSound(bool isOpen)
    {
        Set(PlayerPrefsKey.KeySound, isOpen);
        ApplySound();
    }

    public void SetNotice(bool isOpen)
    {
        Set(PlayerPrefsKey.KeyNotice, isOpen);
        PlayerManager.NotificationSys.MuteNotification(!isOpen);
    }

    private static void Set(string key, bool isOn) => Host.Preferences.Set(key, isOn ? 1 : 0);
}
