/*
 * Pays the gems for a chain find, then reports the claim and tells listeners. ChainSystem holds
 * the state that decides whether anything is paid.
 */
using OrvoFramework.Core.Event;
using OrvoGame.Home;
using OrvoGame.Home.Chain;
using OrvoGame.Player;
using OrvoGame.Player.Currency;

namespace OrvoGame.DataHandler;

public static class ChainDataHandler
{
    /// <summary>Pays the gems for a new find. False for any other.</summary>
    public static bool UnlockChain(int detailId, int detailLevel, int reward)
    {
        if (HomeManager.ChainSys.GetUnlockState(detailId) != ChainUnlockState.New)
            return false;
        // Leaving New before the gems are added makes a second call for the same id stop at the
        // check above.
        HomeManager.ChainSys.SetUnlockState(detailId, ChainUnlockState.Unlock);
        PlayerManager.AddCurrency(CurrencySourceType.Chain, CurrencyType.Gem, reward);
        Analyzer.DlgArchiveChain.ClickElement(ChainSystem.GetChainOf(detailId)?.ID ?? 0, detailLevel);
        Analyzer.ActGemGet.UnlockChain(reward, detailId);
        EventManager.SendGuarded<UnlockChainItemEvent>();
        return true;
    }
}
