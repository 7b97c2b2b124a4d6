/*
 * Reports coins gained under act_coin_get, with the amount before the source id, so 50 from
 * element 120 give "50_120".
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class ActCoinGet
    {
        private const string Name = "act_coin_get";

        public static void Collect(int num, int elementID) => Send(Name, "collect", $"{num}_{elementID}");

        public static void Sell(int num, int id) => Send(Name, "sell", $"{num}_{id}");
    }
}
