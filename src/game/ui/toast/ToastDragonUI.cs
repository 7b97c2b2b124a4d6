namespace OrvoGame.UI;

/// <summary>The power that a worker has brought: its bubble, with the sign of power before the number.</summary>
public sealed class ToastDragonUI : WorldToastUI;
