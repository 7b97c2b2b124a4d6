namespace OrvoGame.UI;

/// <summary>Tells why something can't be done here.</summary>
public sealed class ToastSceneUI : WorldToastUI;
