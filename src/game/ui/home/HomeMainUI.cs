/*
 * Shows the currency bar in its All mode and opens the two mission UIs along with this one, then
 * closes those two in reverse order when it closes.
 */
using OrvoFramework.Game;
using OrvoGame.Helper;
using OrvoGame.UI.Home.Mission;

namespace OrvoGame.UI.Home;

/// <summary>Opens and closes what lies over the camp.</summary>
public sealed class HomeMainUI() : BaseUI(UIDepthMode.Normal, 0)
{
    protected override void OnOpen(object?[] paramsList)
    {
        CurrencyHelper.ShowCurrencyMode(CurrencyUI.CurrencyBarMode.All);
        UIManager.OpenUI<MissionUI>();
        UIManager.OpenUI<MissionKeyUI>();
    }

    protected override void OnClose()
    {
        UIManager.CloseUI<MissionKeyUI>();
        UIManager.CloseUI<MissionUI>();
    }
}
