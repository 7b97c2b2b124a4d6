/*
 * Reports wood spent on purchases and element updates as underscore-joined values passed to Send.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class ActWoodCost
    {
        private const string Name = "act_wood_cost";

        public static void Purchase(int num, int purchaseID, string tabName) =>
            Send(Name, "purchase", $"{purchaseID}_{tabName}_{num}");

        /// <summary>
        /// Price leads here, so 50 for element 7 gives "50_7".
        /// </summary>
        public static void UpdateElement(int price, int elementID) =>
            Send(Name, "update_element", $"{price}_{elementID}");
    }
}
