using OrvoFramework.Game;
using Resource;

namespace OrvoGame.UI;

/// <summary>How a button of a message box looks.</summary>
public sealed record MessageButtonItem(string Text, AssetUri Bg, AssetUri Font, AssetUri? Icon)
{
    public static MessageButtonItem Green(string text, AssetUri? icon = null) =>
        new(text, Configure.Common.Button.GreenButton3, ResDefine.Font.Font9, icon);

    public static MessageButtonItem Orange(string text, AssetUri? icon = null) =>
        new(text, Configure.Common.Button.OrangeButton3, ResDefine.Font.Font10, icon);

    public static MessageButtonItem Red(string text, AssetUri? icon = null) =>
        new(text, Configure.Common.Button.RedButton3, ResDefine.Font.Font14, icon);
}
