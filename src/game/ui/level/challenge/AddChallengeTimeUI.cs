/*
 * Offers more challenge time for gems, with the first purchase free. OnOpen takes the level and
 * the purchases made so far, fixes the price and fills the texts. From there OnBtnBuyClick pays
 * through LevelDataHandler, while OnBack tells the level that the offer was declined. Both report
 * the price fixed at opening.
 */
using OrvoFramework.Game;
using OrvoGame.Config;
using OrvoGame.Data.Behavior;
using OrvoGame.DataHandler.Level;
using OrvoGame.Helper;
using OrvoGame.Level;
using OrvoGame.Player.Currency;

namespace OrvoGame.UI.Level;

/// <summary>More seconds for gems. Declined with none left, the challenge is lost.</summary>
public sealed class AddChallengeTimeUI() : DialogUI(UIDepthMode.Top, 5)
{
    /// <summary>
    /// Set first in OnOpen, because Record reads through it.
    /// </summary>
    private ChallengeLevel _challengeLevel = null!;
    private int _price;

    private static int Seconds => ConfigManager.CoreData.addLevelTime;

    private LevelMapItemInfo Record => _challengeLevel.Record;

    protected override bool IsQuestion => true;

    public override void OnBack()
    {
        UIQueueHelper.Close(this);
        _challengeLevel.CancelAddTime();
        Analyzer.DlgLevelTime.ClickClose(Record.PassCount, Record.PlayCount, Seconds, _price);
    }

    protected override void OnOpen(object?[] paramsList)
    {
        _challengeLevel = (ChallengeLevel)paramsList[0]!;
        // The count has to arrive as a boxed byte: unboxing an int here would throw.
        _price = GetPrice((byte)paramsList[1]!);
        var isFree = _price < 1;
        SetActive("Dialog/BuyButton/Normal", !isFree);
        SetActive("Dialog/BuyButton/Free", isFree);
        SetActive("Dialog/FreeLabel", isFree);
        // No more is shown than has been played, rounded up: with Seconds at 30, 12.3 elapsed
        // seconds show as 13 and 45 show as 30.
        var back = (long)MathF.Ceiling(Math.Min(Record.ElapsedTime, Seconds));
        this.SetText("Dialog/TimeText", Lang.Get(TextId.TimeGivenBack, MiscHelper.FormatDate(back)));
        UITransform.SetGemPrice("Dialog/BuyButton/Normal/Text", _price);
        this.SetText("Dialog/BuyButton/Free/Text", $"{ConfigManager.CoreData.addTimeCosts[0]}");
        this.AddButton("Dialog/CloseButton", OnBack);
        this.AddButton("Dialog/BuyButton", OnBtnBuyClick);
        if (_challengeLevel.GetRemainTime() <= 0)
            UITransform.SwallowHaste(); // it comes up under a busy hand
        // The entry at index 3 is the source for the report, so callers must pass at least four
        // entries.
        Analyzer.DlgLevelTime.ShowFrom(Record.PassCount, Record.PlayCount, (string)paramsList[3]!);
        Analyzer.DlgLevelTime.Show(Record.PassCount, Record.PlayCount, Seconds, _price);
    }

    /// <summary>The first time ever is free; within a run it gets dearer.</summary>
    private static int GetPrice(int boughtInRun)
    {
        // The last price holds for all further purchases: with prices 10, 20 and 30, none bought
        // in the run costs 10 and five bought cost 30. The list must not be empty.
        var prices = ConfigManager.CoreData.addTimeCosts;
        return BehaviorDataManager.Instance.GetChallengeAddTimeCount() < 1
            ? 0
            : prices[Math.Min(boughtInRun, prices.Length - 1)];
    }

    private void OnBtnBuyClick()
    {
        var isBought = LevelDataHandler.AddChallengeTime(_challengeLevel, _price);
        Analyzer.DlgLevelTime.ClickPurchase(
            Record.PassCount, Record.PlayCount, Seconds, _price, isBought ? "success" : "fail");
        // The window stays open after a failed purchase, so the player can still decline and the
        // level gets its answer.
        if (!isBought)
        {
            MiscHelper.ShowCurrencyNotEnoughToast(CurrencyType.Gem);
            return;
        }
        UIQueueHelper.Close(this);
        AudioManager.PlaySound(Configure.Audio.Level.BuyTime);
    }
}
