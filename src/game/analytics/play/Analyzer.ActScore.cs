/*
 * Reports stars and power gained under act_score, amount first.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class ActScore
    {
        private const string Name = "act_score";

        /// <summary>
        /// The source is written in its own text form, not as a number like TalentType in ActBuff.
        /// </summary>
        public static void StarGain(int num, Configure.Key.From from) => Send(Name, "star_gain", $"{num}_{from}");

        public static void PowerGain(int num) => Send(Name, "power_gain", $"{num}");
    }
}
