/*
 * Builds the camp from a text sketch and lays everything else over it. Build makes the tile map
 * first, because the houses, highlights and AddOrb all add to it through _map. Glims and sparkles
 * are placed straight into the scene, with tile coordinates turned into world positions. Hang
 * fixes small overlays to objects of the scene, and OpenHud comes last, opening the windows with
 * sample values.
 */
using OrvoGame.Helper;

namespace Tolvan.Shots;

/// <summary>The camp as it shall look: everything that the game draws at once.</summary>
public sealed class CampTarget : Shot
{
    private const float Scale = 0.7f;

    /// <summary>
    /// The legend gives each letter or digit a thing; the two grids below it, 15 columns by 22
    /// rows, hold the land and the things. Both must keep the same size, as a cell in one lies over
    /// the same cell in the other.
    /// </summary>
    private const string Camp = """
        thing 1 sunbell-1
        thing 2 sunbell-2
        thing 3 sunbell-3
        thing 4 sunbell-4
        thing 5 sunbell-5
        thing 6 sunbell-6
        thing a egg-1
        thing b egg-2
        thing c egg-3
        thing e egg-5
        thing u crystal-2
        thing v crystal-3
        thing w crystal-4
        thing x crystal-5
        thing p seed-stump
        thing r stone-1

        land
        fffffffffffffff
        fffffffffffffff
        fffffffffffffff
        fffffffffffffff
        fffffffffffffff
        fffffffffffffff
        fffffffffffffff
        fffffffffffffff
        fffffffffffffff
        MMMMMMMffffffff
        MMMMMMMMfffffff
        mmmmmmmmMffffff
        mmmmmmmmMffffff
        ....mmmmMMfffff
        ....mmmmmMMMMMM
        ...smmmmmmmmmmm
        ...ssmmmmmmmmmm
        ...sssmmmmmmmmm
        ....sssssssssss
        ....ss.........
        ...............
        ...............

        things
        ...............
        ...............
        ...............
        ...............
        ...............
        ...............
        ...............
        ...............
        ...............
        ...............
        ......e........
        ........4......
        .....5..w......
        .....1.45......
        ....p226r......
        ...u3.bc.......
        ...va..........
        ...xe..........
        ...............
        ...............
        ...............
        ...............
        """;

    private TileMap _map = null!;

    public override int Frames => 150;

    public override void Build()
    {
        // The low order puts this canvas behind whatever sorts higher.
        TemplateShots.Open("ui/world", "WorldBgUI").Get<Canvas>()!.SortingOrder = -100;
        _map = new TileMap(MapSketch.Read(Camp));
        Host.Camera!.Object.Parent!.LocalPosition = new Vector3(MatrixUtil.TileToWorldPos(new Vector2(5, 14)) + new Vector2(0.926f, 0.669f), -200);
        // Dividing by the aspect keeps the visible width the same for any picture size. At
        // 720x1280 the size is 3.6 / 0.5625 / 0.7, about 9.14.
        Host.Camera.OrthographicSize = 3.6f / Host.Screen.Aspect / Scale;

        _map.Add("house-1", 6.5f, 11.5f);
        _map.Add("coin-store-1", 5.5f, 17);
        AddOrb(4, 13);
        // Counted from zero, the sketch has sunbell-2 at columns 5 and 6 of row 14 and leaves
        // column 5 of row 15 empty. The third sunbell-2 is added there below, slightly enlarged,
        // so the three highlighted tiles hold three of a kind.
        foreach (var (x, y) in new[] { (5, 14), (6, 14), (5, 15) })
            _map.Add("tile-highlight", x, y, depth: 1.2f);
        _map.Add("sunbell-2", 5, 15).LocalScale = new Vector3(1.12f);
        _map.Add("ui-hand", 5.2f, 15.16f, depth: -5);

        AddGlim(6.03f, 13.35f);
        // Kept in a variable because the toast hangs on this glim.
        var speaker = AddGlim(3.85f, 19.05f, isMirrored: true);
        Hang("ui/toast", "ToastNpcSceneUI", speaker, new Vector2(0.36f, 0.97f), 0.015f);
        Hang("ui/world", "WorldFogChunkNormalUI", _map.Add("fog-1", 8.67f, 9.39f), Vector2.Zero, 0.01f);
        AddSparkles();
        OpenHud();
    }

    /// <summary>
    /// Puts a crystal at 0.6 of its size, raised by 0.6 units, and an orb on the same tile. The
    /// tile has to be empty in the sketch, as 4, 13 is.
    /// </summary>
    private void AddOrb(float x, float y)
    {
        var dew = _map.Add("crystal-2", x, y);
        dew.LocalScale = new Vector3(0.6f);
        dew.LocalPosition += new Vector3(0, 0.6f, 0);
        _map.Add("orb", x, y, depth: -0.01f);
    }

    private static void AddSparkles()
    {
        var sparkles = new SceneObject("Sparkles") { LocalPosition = new Vector3(MatrixUtil.TileToWorldPos(new Vector2(6, 14.5f)), -60) };
        // Each spark grows to full size at 0.4 of its life and shrinks to nothing at the end, so
        // the fade can stay at one throughout.
        sparkles.Add(new Particles
        {
            Sprites = [Pictures.Get("fx-spark")],
            Loop = true,
            IsWarm = true,
            Rate = 8,
            Area = new Vector2(900, 700),
            Life = new Spread(1, 1.6f),
            Wide = new Spread(44, 76),
            Grow = new Curve([0, 0.4f, 1], [0, 1, 0]),
            Fade = Curve.One,
        });
    }

    private static SceneObject AddGlim(float x, float y, bool isMirrored = false)
    {
        var glim = Files.Get<Template>("npc/npc_1022", "npc_1022").Create();
        glim.LocalPosition = new Vector3(MatrixUtil.TileToWorldPos(new Vector2(x, y)), -70);
        // Only the child named base is mirrored, by a negative x scale. What hangs on the glim
        // itself, such as the toast, keeps its direction.
        glim.Find("base")!.LocalScale = new Vector3(isMirrored ? -0.86f : 0.86f, 0.86f, 1);
        return glim;
    }

    /// <summary>A window of the map, as large as it is while the game shows it.</summary>
    private static void Hang(string bundle, string name, SceneObject parent, Vector2 place, float scale)
    {
        var overlay = Files.Get<Template>(bundle, name).Create();
        // With a canvas and order of its own the overlay does not sort with its parent.
        overlay.Add(new Canvas { OverridesSorting = true, SortingOrder = 5 });
        overlay.SetParent(parent);
        // Place and scale are set after SetParent, so they count from the parent. At a scale of
        // 0.01, 100 units of the layout span one unit of the parent.
        overlay.LocalPosition = new Vector3(place, -1);
        overlay.LocalScale = new Vector3(scale);
    }

    private static void OpenHud()
    {
        var currencies = TemplateShots.Open("ui/currency", "CurrencyUI").Write(("Wood/NumText", "860"), ("Coin/NumText", "12.4K"), ("Gem/NumText", "245"));
        // Both masks of a currency get the same width, 110 for 860 and 140 for the longer 12.4K,
        // so a longer text above may need a wider one here.
        foreach (var (mask, width) in new[] { ("Wood/Mask", 110), ("Wood/MaskFollow", 110), ("Coin/Mask", 140), ("Coin/MaskFollow", 140) })
            currencies.Find(mask)!.Rect!.Size = new Vector2(width, 46);
        TemplateShots.Open("ui/home/mission", "MissionKeyUI").Write(("Star/Text", "31"), ("Dragon/Text", "4"));
        TemplateShots.Open("ui/common/common", "NavigationUI")
            .Write(("HeadUI/Level/Text", "7"), ("NavLevel/UserPower/NumText", "18/20"), ("NavShop/RedDot/NumText", "2"))
            .Show("NavShop/RedDot")
            .Hide("Folder/Content/Mail", "Folder/Content/Setting", "Folder/Content/Chain");
        // Missions 1 and 2 show their progress, while mission 3 swaps its Collect part for the
        // Complete part.
        var missions = TemplateShots.Open("ui/home/mission", "MissionUI")
            .Write(("Mission/Mission1/Collect/Count", "3/5"), ("Mission/Mission2/Collect/Count", "1/3"))
            .Paint(("Mission/Mission1/Collect/Icon", "sunbell-4"), ("Mission/Mission2/Collect/Icon", "egg-3"), ("Mission/Mission3/Complete/Icon", "icon-coin"))
            .Show("Mission/Mission3/Complete", "Mission/Mission3/Complete/RedDot")
            .Hide("Mission/Mission3/Collect", "MissionDetail");
        // The bars do not follow the texts and must be changed with them. The f forces a float
        // division: 3 / 5f is 0.6, while 3 / 5 would be 0.
        missions.At<Image>("Mission/Mission1/Collect").FillAmount = 3 / 5f;
        missions.At<Image>("Mission/Mission2/Collect").FillAmount = 1 / 3f;
    }
}
