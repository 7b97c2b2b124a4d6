using OrvoGame.Config;
using OrvoGame.Player;

namespace Tolvan.Play;

public static partial class Stage
{
    /// <summary>A payment arrives unasked, as one that an earlier run left unfinished.</summary>
    public static void Purchase(int chargeId) =>
        PlayerManager.IAPSys.OnPurchased(Host.Setup.Store.Find(ConfigManager.Charge[chargeId]!.BundleID)!, []);
}
