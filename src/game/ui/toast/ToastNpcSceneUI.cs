namespace OrvoGame.UI;

/// <summary>What a worker says.</summary>
public sealed class ToastNpcSceneUI : WorldToastUI;
