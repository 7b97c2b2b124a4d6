/*
 * Reports buffs gained and lost under act_buff.
 */
using OrvoGame.Player.Talent;

namespace OrvoGame;

public static partial class Analyzer
{
    public static class ActBuff
    {
        private const string Name = "act_buff";

        /// <summary>
        /// The fixed prefix names the source: pass 4 at level 7 gives "battlepass_4_7".
        /// </summary>
        public static void GainFrom(int passId, int level) => Send(Name, "gain_from", $"battlepass_{passId}_{level}");

        /// <summary>
        /// Writes the number of the type, so renumbering TalentType would shift what the payloads
        /// mean.
        /// </summary>
        public static void Gain(TalentType type, int value) => Send(Name, "gain", $"{(int)type}_{value}");

        public static void Disappear(TalentType type, int value) => Send(Name, "disappear", $"{(int)type}_{value}");
    }
}
