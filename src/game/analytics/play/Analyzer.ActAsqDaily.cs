/*
 * Reports act_asq_daily, where show carries a count and click carries nothing.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class ActAsqDaily
    {
        private const string Name = "act_asq_daily";

        public static void Show(int count) => Send(Name, "show", $"{count}");

        public static void Click() => Send(Name, "click");
    }
}
