/*
 * Shows help in two pages: each page's arrow button calls ShowPage, which switches one page on and
 * the other off, so exactly one is visible after a turn.
 */
using OrvoFramework.Game;

namespace OrvoGame.UI.Home.PiggyBank;

/// <summary>Two pages on what the bank does and what fills it.</summary>
public sealed class PiggyBankHelpUI() : BaseUI(UIDepthMode.Top, 10)
{
    protected override void OnOpen(object?[] paramsList)
    {
        this.AddButton("Dialog/CloseButton", OnBack);
        this.CloseBeside();
        this.AddButton("Dialog/First/Bottom/Right", () => ShowPage(isFirst: false));
        this.AddButton("Dialog/Second/Bottom/Left", () => ShowPage(isFirst: true));
    }

    private void ShowPage(bool isFirst)
    {
        SetActive("Dialog/First", isFirst);
        SetActive("Dialog/Second", !isFirst);
    }
}
