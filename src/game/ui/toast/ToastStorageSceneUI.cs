namespace OrvoGame.UI;

/// <summary>What a store has to say.</summary>
public sealed class ToastStorageSceneUI : WorldToastUI;
