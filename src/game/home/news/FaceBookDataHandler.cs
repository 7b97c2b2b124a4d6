using OrvoFramework.Core.Event;
using OrvoGame.Config;
using OrvoGame.Home;
using OrvoGame.Player;
using OrvoGame.Player.Currency;

namespace OrvoGame.DataHandler;

public static class FaceBookDataHandler
{
    /// <summary>The gems for the first visit to the game's page. Returns how many; none the second time.</summary>
    public static int GetFaceBookReward()
    {
        if (HomeManager.GetOtherInfo().IsGetFaceBookReward)
            return 0;
        var gems = ConfigManager.CoreData.facebookRewardGem;
        HomeManager.ChangeIsGetFaceBookReward(true);
        PlayerManager.AddCurrency(CurrencySourceType.FaceBook, CurrencyType.Gem, gems);
        Analyzer.ActGemGet.Other(gems, "detailId");
        EventManager.SendGuarded<FaceBookStateChangeEvent>();
        return gems;
    }
}
