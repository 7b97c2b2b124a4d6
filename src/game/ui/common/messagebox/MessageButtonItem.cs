using OrvoFramework.Game;

namespace OrvoGame.UI;

/// <summary>How a button of a message box looks.</summary>
public sealed record MessageButtonItem(string Text, ButtonLook Look, AssetUri? Icon = null);
