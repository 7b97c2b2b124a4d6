/*
 * Asks a yes or no question about the price of the product passed first, and gives the answer to
 * the callback passed second. Back, close and no all answer false.
 */
using OrvoFramework.Game;

namespace OrvoGame.UI.IAP;

/// <summary>The question of the <see cref="Player.IAP.PracticeStore"/>.</summary>
public sealed class PracticeStoreUI() : DialogUI(UIDepthMode.Top, 100)
{
    private Action<bool> _answer = null!;

    protected override bool IsQuestion => true;

    public override void OnBack() => Answer(false);

    protected override void OnOpen(object?[] paramsList)
    {
        _answer = (Action<bool>)paramsList[1]!;
        UIManager.CloseUI<LoadingUI>();
        this.SetText("Dialog/Price/Value", ((StoreProduct)paramsList[0]!).LocalPrice);
        this.AddButton("Dialog/CloseButton", OnBack);
        this.AddButton("Dialog/NoButton", OnBack);
        this.AddButton("Dialog/YesButton", () => Answer(true));
    }

    private void Answer(bool yes)
    {
        // Once the dialog is closed, a further tap is dropped, so the callback isn't answered
        // twice.
        if (IsClosed)
            return;
        UIManager.CloseUI(this);
        _answer(yes);
    }
}
