/*
 * Reports gems gained under act_gem_get, one action per source. Each payload starts with the
 * amount, followed by what identifies the source: an element, a purchase, a day or a text.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class ActGemGet
    {
        private const string Name = "act_gem_get";

        public static void Collect(int num, int elementID) => Send(Name, "collect", $"{num}_{elementID}");

        public static void Purchase(int num, int purchaseID) => Send(Name, "purchase", $"{num}_{purchaseID}");

        public static void Daily(int num, int day) => Send(Name, "daily", $"{num}_{day}");

        public static void UnlockChain(int num, int elementId) => Send(Name, "unlock_chain", $"{num}_{elementId}");

        public static void Other(int num, string from) => Send(Name, "other", $"{num}_{from}");
    }
}
