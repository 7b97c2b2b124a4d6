using OrvoFramework.Game;
using OrvoGame.Level;
using OrvoGame.World.Stone;

namespace OrvoGame.UI.Level;

/// <summary>
/// An isle's land on the map and the way to it. Around home the land is as in its template; beyond, it is the level's
/// ground with a mark of the region, whose name stands beside the first isle.
/// </summary>
internal sealed class IsleScenery(SceneObject isle)
{
    private readonly Sprite? _ground = isle.Find("Isle/Ground")!.Get<Image>()!.Sprite;
    private readonly Sprite? _mark = isle.Find("Isle/Mark")!.Get<Image>()!.Sprite;

    public void Show(LevelEntry level, bool isAsleep)
    {
        isle.Find("Isle")!.SetActive(!isAsleep);
        isle.Find("Asleep")!.SetActive(isAsleep);
        var land = isle.Find(isAsleep ? "Asleep" : "Isle")!;
        var region = level.Region;
        var ground = region > 0 ? level.Ground : StoneKind.None;
        land.Find("Ground")!.Get<Image>()!.Sprite = ground > StoneKind.Earth ? Picture($"isle-{ground}") : _ground;
        land.Find("Mark")!.Get<Image>()!.Sprite = region > 0 ? Picture($"mark-{region}-{1 + level.ID % 2}") : _mark;
        ShowWay(level.ID, region > new LevelEntry(level.Index - 1).Region ? region : 0);
    }

    private static Sprite? Picture(string name) =>
        AssetManager.CreateAssetSync<Sprite>(new AssetUri("atlas/level", name));

    /// <param name="newRegion">Its name takes an islet's place; 0 for none.</param>
    private void ShowWay(int row, int newRegion)
    {
        var ways = isle.Find("Ways")!;
        var way = ways.Child(row % ways.ChildCount);
        foreach (var other in ways)
            other.SetActive(other == way);
        way.Find("Islet")!.SetActive(newRegion == 0);
        var sign = isle.Find("Region")!;
        sign.SetActive(newRegion > 0);
        if (newRegion == 0)
            return;
        sign.LocalPosition = way.Find("Sign")!.LocalPosition;
        sign.SetText("Text", Lang.Get(TextId.FirstRegion + newRegion - 1));
    }
}
