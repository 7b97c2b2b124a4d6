using OrvoFramework.Game;
using Resource;
using static OrvoGame.Helper.WorldHelper;

namespace OrvoGame;

public static partial class Configure
{
    public static class IAP
    {
        /// <summary>Until the store has told the price.</summary>
        public const string DEFAULT_PRICE = "???";
        public const int FIRST_PURCHASE_ID = 1001;

        /// <summary>The product that buys a day of the purchase calendar.</summary>
        public const int DAILY_CHARGE_ID = 19;
        public const int DAILY_CHARGE_PRIMARY_ID = 1019;

        /// <summary>In seconds.</summary>
        public const float LOADING_AUTO_CLOSE_DELAY = 5;

        /// <summary>From many gems to a few.</summary>
        public static readonly AssetUri[] GemUriList =
        [
            FormatIapUri("res_gem5"),
            FormatIapUri("res_gem4"),
            FormatIapUri("res_gem3"),
            FormatIapUri("res_gem2"),
            FormatIapUri("res_gem1"),
        ];

        /// <summary>The layout of a bundle's window by the bundle's kind.</summary>
        public static readonly Dictionary<int, AssetUri> BundleDialog = new()
        {
            [1] = ResDefine.UiIapBundle.SpecialBundle,
            [2] = ResDefine.UiIapBundle.SeasonBundle,
        };
    }
}
