/*
 * Reports collected wood, amount before element, so 5 from element 30 gives "5_30".
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class ActWoodGet
    {
        private const string Name = "act_wood_get";

        public static void Collect(int num, int elementID) => Send(Name, "collect", $"{num}_{elementID}");
    }
}
