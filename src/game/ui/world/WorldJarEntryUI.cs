/*
 * Counts down a jar's time on the map and sells its early opening. A tap on the sign or on the
 * jar's building leads to the same offer, whose answer comes back to OnAnswer. The price and the
 * time are asked of the jar afresh at each use, so nothing here has to be kept in step.
 */
using OrvoFramework.Game;
using OrvoGame.Helper;
using OrvoGame.Player.Currency;
using OrvoGame.World.Build.Item;
using OrvoGame.World.Element;

namespace OrvoGame.UI.World;

/// <summary>The time that a jar has left. A tap on it, or on the jar, offers to break it.</summary>
public sealed class WorldJarEntryUI : SceneUI
{
    private BuildJarItem _item = null!;
    private MessageBoxUI? _offer;

    protected override void OnOpen(object?[] paramsList)
    {
        _item = (BuildJarItem)paramsList[0]!;
        AddClickEvent(Offer, Configure.Audio.ClickUri);
        Listen<ClickElementEvent>(OnClickElement);
        // Fills in the time at once, without waiting for the first tick.
        OnTick(0);
    }

    /// <summary>The offer goes with the jar.</summary>
    protected override void OnClose() => UIManager.CloseUI(_offer);

    protected override void OnTick(float deltaTime) => this.SetCountdown("TimeText", _item.GetRemainTime());

    private void OnClickElement(ClickElementEvent evt)
    {
        // The event tells of taps on other elements too, so only the one on this jar's building
        // counts.
        if (evt.Master == _item.GetBuild())
            Offer();
    }

    private void Offer()
    {
        // A message box of whatever origin holds the offer back, so a second tap can't stack
        // another.
        if (UIManager.IsOpened<MessageBoxUI>())
            return;
        _offer = MessageBoxHelper.ShowNumberBox(
            TextId.RunawayJar, TextId.OpenJarSoon, _item.GetPrice(), _item.ContentID, OnAnswer);
        Analyzer.DlgJar.Show(_item.ContentID, _item.GetPrice(), _item.GetRemainTime());
    }

    private void OnAnswer(MessageBoxButton button)
    {
        if (button != MessageBoxButton.First)
        {
            Analyzer.DlgJar.ClickClose(_item.ContentID, _item.GetPrice(), _item.GetRemainTime());
            return;
        }
        var isBroken = _item.Break();
        Analyzer.DlgJar.ClickUnlock(_item.ContentID, _item.GetPrice(), _item.GetRemainTime(), isBroken);
        // A failed break leaves the jar as it was for this sign, and the player is told that gems
        // are short.
        if (!isBroken)
            MiscHelper.ShowCurrencyNotEnoughToast(CurrencyType.Gem);
    }
}
