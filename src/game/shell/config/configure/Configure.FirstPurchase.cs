/*
 * Names the key that remembers whether the first-purchase window was shown.
 */
namespace OrvoGame;

public static partial class Configure
{
    public static class FirstPurchase
    {
        /// <summary>Kept on this device.</summary>
        public const string IsDlgShowKey = "IsFirstPurchaseShow";
    }
}
