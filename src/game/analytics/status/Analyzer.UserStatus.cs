/*
 * Formats the snapshot of the player's standing: npcs, elements, land, currencies, levels,
 * charges, missions and stars. PlayerStatusReport gathers the figures and calls these methods,
 * which only lay them out and pass them to Send.
 */
using OrvoGame.World.Mission;

namespace OrvoGame;

public static partial class Analyzer
{
    public static class UserStatus
    {
        private const string Name = "u_status";

        /// <summary>
        /// Index 0 of levelCount holds the count for level 1.
        /// </summary>
        public static void NpcOwn(int race, int[] levelCount) =>
            Send(Name, "npc_own", $"{race}_{CombineArray(levelCount)}");

        public static void ElementOwn(int chainId, int[] levelCount) =>
            Send(Name, "element_own", $"{chainId}_{CombineArray(levelCount)}");

        public static void Npc(int npcCount, int dragonPower, int endurance) =>
            Send(Name, "npc", $"{npcCount}_{dragonPower}_{endurance}");

        public static void Land(int free, int paid1, int paid2, int paid3) =>
            Send(Name, "land", $"{free}_{paid1}_{paid2}_{paid3}");

        public static void User(int day, int power, int star) => Send(Name, "user", $"{day}_{power}_{star}");

        /// <summary>
        /// Each currency is a held/limit pair, as in "5/100_2000/5000_30/200" for gem, coin and
        /// wood.
        /// </summary>
        public static void Currency(int gem, int gemMax, int coin, int coinMax, int wood, int woodMax) =>
            Send(Name, "currency", $"{gem}/{gemMax}_{coin}/{coinMax}_{wood}/{woodMax}");

        public static void Level(int max, int current) => Send(Name, "level", $"{max}_{current}");

        public static void Charge(float totalPrice, int totalCount) =>
            Send(Name, "charge_num", $"{totalPrice:0.00}_{totalCount}");

        /// <summary>
        /// Commas part the missions because a single report may hold other marks; an absent mission
        /// still fills its slot with "null", so the positions hold.
        /// </summary>
        public static void Mission(MissionInfo? mission1, MissionInfo? mission2, MissionInfo? mission3) =>
            Send(Name, "mission", $"{Progress(mission1)},{Progress(mission2)},{Progress(mission3)}");

        public static void Star(int level, int mission, int buy) => Send(Name, "star", $"{level}_{mission}_{buy}");

        private static string Progress(MissionInfo? mission) => mission?.FormatReport() ?? "null";
    }
}
