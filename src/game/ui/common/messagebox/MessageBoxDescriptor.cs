using OrvoFramework.Game;

namespace OrvoGame.UI;

/// <param name="CallBack">Not called when the box is closed without an answer.</param>
public sealed record MessageBoxDescriptor(
    string Title,
    string Desc,
    MessageButtonItem Button1,
    Action<MessageBoxButton>? CallBack = null,
    AssetUri? Image = null,
    MessageButtonItem? Button2 = null);
