using OrvoGame.Home;
using OrvoGame.Player;
using OrvoGame.Player.Currency;

namespace OrvoGame.DataHandler;

public static class PiggyBankDataHandler
{
    /// <summary>What it holds now is what will be paid, even if the store answers only after a restart.</summary>
    public static void Buy()
    {
        var bank = HomeManager.PiggyBankSys;
        if (!bank.IsCanBuy())
            return;
        bank.RecordPurchasingInfo();
        Analyzer.DlgPiggyBank.ClickCharge(
            bank.GetBankID(), bank.GetCurrentStage(), bank.GetMaxStage(), bank.GetLocalPrice(), bank.GetCountDown());
        PlayerManager.IAPSys.BuyProduct(bank.GetChargeID());
    }

    public static void DispatchReward() => PlayerManager.AddCurrency(
        CurrencySourceType.IAP, CurrencyType.Gem, HomeManager.GetPiggyBankInfo().PurchasingScore);
}
