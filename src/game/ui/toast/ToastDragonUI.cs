namespace OrvoGame.UI;

/// <summary>The power that a worker has brought.</summary>
public sealed class ToastDragonUI : WorldToastUI;
