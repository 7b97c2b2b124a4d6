using OrvoFramework.Game;
using OrvoGame.Player.Currency;
using OrvoGame.World.Stone;

namespace OrvoGame;

public static partial class Configure
{
    /// <summary>What depends on the tiles that an element covers has the key x + 300 * y.</summary>
    public static class World
    {
        private const int Size1X1 = 301;
        private const int Size1X2 = 601;
        private const int Size2X1 = 302;
        private const int Size2X2 = 602;

        public static readonly AssetUri[] WorldStone =
        [
            new("map/stone", "stone_00001"),
            new("map/stone", "stone_00002"),
            new("map/stone", "stone_00003"),
            new("map/stone", "stone_00004"),
        ];

        public static readonly AssetUri[] WorldFog =
        [
            new("map/fog", "fog0"),
            new("map/fog", "fog1"),
            new("map/fog", "fog2"),
            new("map/fog", "fog3"),
            new("map/fog", "fog4"),
            new("map/fog", "fog5"),
            new("map/fog", "fog6"),
        ];

        /// <summary>What a full storage lets lie on the map; gems have no limit.</summary>
        public static readonly Dictionary<CurrencyType, int> ElementPileID = new()
        {
            [CurrencyType.Coin] = 1900000,
            [CurrencyType.Wood] = 2000000,
            [CurrencyType.Gem] = -1,
        };

        /// <summary>The areas that are sold, by the fog value on the map.</summary>
        public static readonly Dictionary<int, PaidFog> FogPaidInfo = new()
        {
            [255] = new(FogValue: 5, ChargeID: 14, Price: 3.99f, BackgroundIndex: 1, DragonPower: 9),
            [254] = new(FogValue: 8, ChargeID: 15, Price: 6.99f, BackgroundIndex: 2, DragonPower: 20),
            [253] = new(FogValue: 11, ChargeID: 16, Price: 9.99f, BackgroundIndex: 3, DragonPower: 36),
        };

        public static readonly AssetUri BaseElementUri = new("map/element", "element");

        /// <summary>Words of praise for merges in a row; one of them is shown.</summary>
        public static readonly Dictionary<int, AssetUri[]> ComboImage = new()
        {
            [2] = [Text("ui_main_text27"), Text("ui_main_text24"), Text("ui_main_text23")],
            [3] = [Text("ui_main_text26"), Text("ui_main_text20")],
            [4] = [Text("ui_main_text25"), Text("ui_main_text21")],
            [5] = [Text("ui_main_text21")],
            [6] = [Text("ui_main_text21")],
            [7] = [Text("ui_main_text21")],
            [8] = [Text("ui_main_text21")],
            [9] = [Text("ui_main_text21")],
        };

        public static readonly AssetUri[] StoneListUri = [Tile("land_base0"), Tile("land_base1")];
        public static readonly AssetUri[] StonePaidListUri = [Tile("land_base0"), Tile("land_base2")];

        private static readonly StoneLook Meadow = Look("meadow", StoneListUri);
        private static readonly StoneLook Sand = Look("sand", StoneListUri);

        private static readonly Dictionary<StoneKind, StoneLook> StoneLooks = new()
        {
            [StoneKind.Wind] = Look("feather", Tile("land-base-feather-0"), Tile("land-base-feather-1")),
            [StoneKind.Fire] = Look("ember", Tile("land-base-ember-0"), Tile("land-base-ember-1")),
            [StoneKind.Water] = Look("pool", Tile("land-base-pool-0"), Tile("land-base-pool-1")),
            [StoneKind.Light] = Look("lampstone", Tile("land-base-lampstone-0"), Tile("land-base-lampstone-1")),
            [StoneKind.Dark] = Look("dusk", Tile("land-base-dusk-0"), Tile("land-base-dusk-1")),
        };

        /// <summary>What a thing dreams of that isn't on the ground of its kind.</summary>
        public static readonly Dictionary<StoneKind, AssetUri> LongingUris = new()
        {
            [StoneKind.Earth] = Tile("home-earth"),
            [StoneKind.Wind] = Tile("home-wind"),
            [StoneKind.Fire] = Tile("home-fire"),
            [StoneKind.Water] = Tile("home-water"),
            [StoneKind.Light] = Tile("home-light"),
            [StoneKind.Dark] = Tile("home-dark"),
        };

        /// <summary>The text for the first kind of ground is the next one.</summary>
        public const int LongingTexts = 48190;

        public static readonly AssetUri AtHomeUri = Tile("home-heart");

        public static readonly Dictionary<int, Vector3> ElementEntryUiOffset = new()
        {
            [Size1X1] = new(0, 1.5f, -1),
            [Size1X2] = new(0.8f, 0.6f, -1),
            [Size2X1] = new(1, 1.7f, -1),
            [Size2X2] = new(1.3f, 2.6f, -1),
        };

        public static readonly Dictionary<int, Vector2> ElementTapUiOffset = new()
        {
            [Size1X1] = Vector2.Zero,
            [Size1X2] = Vector2.Zero,
            [Size2X1] = new(1.189f, 0.364f),
            [Size2X2] = new(2.01f, -0.63f),
        };

        public static readonly Dictionary<int, string> ElementJarSfxName = new()
        {
            [Size1X1] = Effect.Element.JarUriName,
            [Size1X2] = Effect.Element.JarUri1X2Name,
            [Size2X1] = Effect.Element.JarUri2X1Name,
            [Size2X2] = Effect.Element.JarUri2X2Name,
        };

        public static readonly Dictionary<int, AssetUri> ElementJarSfx =
            ElementJarSfxName.ToDictionary(static pair => pair.Key, static pair => Sfx(pair.Value));

        public static readonly Dictionary<int, AssetUri> ElementJarBreakSfx = new()
        {
            [Size1X1] = Sfx("eff_break_jar"),
            [Size1X2] = Sfx("element_magic_bottle1_22"),
            [Size2X1] = Sfx("element_magic_bottle2_12"),
            [Size2X2] = Sfx("element_magic_bottle22_22"),
        };

        public static readonly Color ElementPinColor = new(0.4666667f, 0.254902f, 0.01568628f);

        /// <summary>Healthy land, dead land by the blessing that it needs, and land that no blessing heals.</summary>
        public static readonly Color[] DeadStoneColor =
        [
            new(0.5f, 0.5f, 0.5f),
            new(0.5f, 0.13725491f, 0.29411766f),
            new(0.5f, 0.039215688f, 0.25490198f),
            new(0.5f, 0, 0.21568628f),
            new(0.5f, 0, 0.1764706f),
            new(0.5f, 0, 0.13725491f),
        ];

        public static readonly Color FogColor = new(0.9111111f, 0.23137255f, 0.20392157f);

        /// <summary>Earth is meadow, or sand on the third and fourth stone.</summary>
        public static bool IsSand(StoneKind kind, int stoneID) => !StoneLooks.ContainsKey(kind) && stoneID > 2;

        public static StoneLook GetStoneLook(StoneKind kind, int stoneID) =>
            StoneLooks.GetValueOrDefault(kind) ?? (IsSand(kind, stoneID) ? Sand : Meadow);

        private static StoneLook Look(string name, params AssetUri[] cliffs) => new(
            [Tile($"ground-{name}-1"), Tile($"ground-{name}-2")],
            new[] { "tl", "tr", "tt", "tb" }.ToDictionary(side => side, side => Tile($"edge-{name}-{side}")),
            cliffs);

        private static AssetUri Tile(string name) => new("atlas/tile", name);

        private static AssetUri Text(string name) => new("atlas/text", name);

        private static AssetUri Sfx(string name) => new("sfx/element", name);

        /// <param name="Tops">They alternate like a chessboard.</param>
        /// <param name="Edges">By the side that has no neighbour: tl, tr, tt and tb.</param>
        /// <param name="Cliffs">One of them is picked.</param>
        public sealed record StoneLook(AssetUri[] Tops, Dictionary<string, AssetUri> Edges, AssetUri[] Cliffs);

        /// <param name="FogValue">The step of the camp's growth at which it is offered.</param>
        public sealed record PaidFog(int FogValue, int ChargeID, float Price, int BackgroundIndex, int DragonPower);
    }
}
