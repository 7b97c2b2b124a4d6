using OrvoGame.Config;
using OrvoGame.Player;

namespace Tolvan.Play;

public static partial class Stage
{
    /// <summary>The path of a card in the open gem store.</summary>
    public static string Offer(int id)
    {
        var card = Widgets.Shown().Single(item => item.Name == $"Offer{id}");
        return $"IAPUI/Content/ListView/Viewport/Content/{card.Parent!.Name}/{card.Name}";
    }

    /// <summary>A payment arrives unasked, as one that an earlier run left unfinished.</summary>
    public static void Purchase(int chargeId) =>
        PlayerManager.IAPSys.OnPurchased(Host.Setup.Store.Find(ConfigManager.Charge[chargeId]!.BundleID)!, []);
}
