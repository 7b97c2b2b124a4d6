/*
 * Names the visual effects by bundle and asset. Numbered effects are built by Series, which the
 * nested World and Home classes share; single ones are written out. Arrays start at 0 although
 * their names may start at a higher number, so a reader has to subtract the first number.
 * Dictionaries serve where the key is a quality or a reward and not a position.
 */
using OrvoFramework.Game;
using OrvoGame.Player.Currency;
using OrvoGame.World.LootOrb;

namespace OrvoGame;

public static partial class Configure
{
    public static class Effect
    {
        /// <summary>By its row, from 1.</summary>
        public static readonly AssetUri[] LevelChest = Series("sfx/eff_magicchest", "eff_magicchest", 31, 33);

        public static AssetUri GetElementEffect(string path, string name) => new(path, name);

        /// <summary>
        /// Both ends are included, hence the + 1: 31 and 33 give three assets, eff_magicchest31 to
        /// eff_magicchest33, at the indices 0 to 2. A last number more than one below the first
        /// makes Range throw.
        /// </summary>
        private static AssetUri[] Series(string path, string name, int first, int last) =>
            [.. Enumerable.Range(first, last - first + 1).Select(number => new AssetUri(path, name + number))];

        /// <summary>The jar around an element, by the tiles that it covers.</summary>
        public static class Element
        {
            public const string JarUriName = "eff_element_jar";
            public const string JarUri2X1Name = "element_magic_bottle2_1";
            public const string JarUri1X2Name = "element_magic_bottle1_2";
            public const string JarUri2X2Name = "element_magic_bottle22_21";
        }

        public static class World
        {
            private const string Path = "sfx/world";
            /// <summary>
            /// Has to stand above StarAppearUris. Static fields are filled from top to bottom, so
            /// below it the dictionary would store the unset value for each reward.
            /// </summary>
            private static readonly AssetUri Star = new("sfx/element", "eff_mission_ground_1");

            public static readonly AssetUri[] PaidMistUri = Series(Path, "eff_paidmist", 1, 3);

            /// <summary>By the level of the building, from 1.</summary>
            public static readonly AssetUri[] CoinProduceUri = Series(Path, "element_coinhouse", 1, 10);
            /// <summary>
            /// Laid out like CoinProduceUri: level 1 is at index 0, level 10 at index 9.
            /// </summary>
            public static readonly AssetUri[] WoodProduceUri = Series(Path, "element_woodhouse", 1, 10);

            /// <summary>
            /// A quality added to the enum needs an entry here too, as the indexer throws for a
            /// missing key.
            /// </summary>
            public static readonly Dictionary<LootOrbQuality, AssetUri> OrbLevelUri = new()
            {
                [LootOrbQuality.Normal] = new(Path, "eff_orb_surround"),
                [LootOrbQuality.Level1] = new(Path, "eff_orb_surround1"),
                [LootOrbQuality.Level2] = new(Path, "eff_orb_surround2"),
                [LootOrbQuality.Level3] = new(Path, "eff_orb_surround3"),
            };

            /// <summary>Where a mission's reward appears, by the reward.</summary>
            public static readonly Dictionary<int, AssetUri> StarAppearUris = new int[]
            {
                8002001, 8002002, 8002003, 8002004, 8002005, 8002101, 8002102, 8002103, 8002104, 8002105, 7001400,
            }.ToDictionary(static id => id, static _ => Star);
        }

        public static class Home
        {
            private const string Path = "sfx/home";

            /// <summary>By <see cref="CurrencyType"/>.</summary>
            public static readonly AssetUri[] ResUri =
            [
                new(Path, "eff_common_mutouziyuan"),
                new(Path, "eff_common_jiinbiziyuan"),
                new(Path, "eff_common_zuanshiziyuan"),
            ];

            public static readonly AssetUri[] PiggyBankUris = Series(Path, "eff_piggybank_refresh", 1, 4);
            /// <summary>
            /// Starts at 3, so index 0 is eff_piggybox3 and index 1 is eff_piggybox4.
            /// </summary>
            public static readonly AssetUri[] PiggyBoxSfx = Series(Path, "eff_piggybox", 3, 4);

            public static readonly AssetUri[] PaidChunksfx = Series("sfx/eff_popup", "eff_popup10_", 1, 3);
        }
    }
}
