namespace Tolvan.Shots;

/// <summary>The camp as it shall look.</summary>
public sealed class CampTarget : Shot
{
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
        thing u crystal-1
        thing v crystal-3
        thing w crystal-4
        thing x crystal-6
        thing p seed-stump
        thing r stone-1

        land
        ffffffffffffffff
        ffffffffffffffff
        ffffffffffffffff
        ffffffffffffffff
        ffffffffffffffff
        ffffffffffffffff
        ffffffffffffffff
        ffffffffffffffff
        ffffffffffffffff
        MMMMMMMMffffffff
        MMMMMMMMMfffffff
        mmmmmmmmmMffffff
        mmmmmmmmmMffffff
        .....mmmmMMfffff
        .....mmmmmMMMMMM
        ....smmmmmmmmmmm
        ....ssmmmmmmmmmm
        ....sssmmmmmmmmm
        .....sssssssssss
        .....ss.........
        ................
        ................

        things
        ................
        ................
        ................
        ................
        ................
        ................
        ................
        ................
        ................
        ................
        .......e........
        .........4......
        ......5..w......
        ......1.45......
        .....p226r......
        ....u32bc.......
        ....va..........
        ....xe..........
        ................
        ................
        ................
        ................
        """;

    private const float Scale = 0.7f;

    public override int Frames => 60;

    public override void Build()
    {
        var map = new TileMap(MapSketch.Read(Camp));
        Host.Camera!.Object.Parent!.LocalPosition = new Vector3(TileMap.PlaceOf(6, 14) + new Vector2(0.926f, 0.669f), -200);
        Host.Camera.OrthographicSize = 3.6f / Host.Screen.Aspect / Scale;
        OpenHud();
    }

    private static void OpenHud()
    {
        Write(Open("ui/currency", "CurrencyUI"), ("Wood/NumText", "860"), ("Coin/NumText", "12.4K"), ("Gem/NumText", "245"));
        Write(Open("ui/home/mission", "MissionKeyUI"), ("Star/Text", "31"), ("Dragon/Text", "4"));
        Write(Open("ui/common/common", "NavigationUI"), ("HeadUI/Level/Text", "7"), ("NavLevel/UserPower/NumText", "18/20"));
        var missions = Open("ui/home/mission", "MissionUI");
        missions.Find("MissionDetail")!.SetActive(false);
    }

    private static SceneObject Open(string bundle, string name) => TemplateShots.Open(Files.Get<Template>(bundle, name));

    private static void Write(SceneObject window, params (string Path, string Text)[] texts)
    {
        foreach (var (path, text) in texts)
            window.Find(path)!.Get<Label>()!.Text = text;
    }
}
