using OrvoGame.Helper;

namespace OrvoGame.Player;

/// <summary>How the player likes to merge and tap.</summary>
public sealed class SettingSystem
{
    /// <summary>A thing merges only when it is dropped right onto its like. In the camp only.</summary>
    public bool IsOverlayMerge() => IsOn(PlayerPrefsKey.KeyOverlay, false) && WorldHelper.IsCampWorld();

    public bool IsMergeCombo() => IsOn(PlayerPrefsKey.KeyCombo, true);

    /// <summary>Eggs merge by five and no fewer. In the camp only.</summary>
    public bool IsMergeFive() => IsOn(PlayerPrefsKey.KeyFive, false) && WorldHelper.IsCampWorld();

    /// <summary>Valuable things ask before a tap uses them.</summary>
    public bool IsTapConfirm() => IsOn(PlayerPrefsKey.KeyHigh, false);

    public void SetOverlayMerge(bool isOpen) => Set(PlayerPrefsKey.KeyOverlay, isOpen);

    public void SetMergeCombo(bool isOpen) => Set(PlayerPrefsKey.KeyCombo, isOpen);

    public void SetMergeFive(bool isOpen) => Set(PlayerPrefsKey.KeyFive, isOpen);

    public void SetTapConfirm(bool isOpen) => Set(PlayerPrefsKey.KeyHigh, isOpen);

    private static bool IsOn(string key, bool otherwise) => Host.Preferences.GetInt(key, otherwise ? 1 : 0) == 1;

    private static void Set(string key, bool isOn) => Host.Preferences.Set(key, isOn ? 1 : 0);
}
