/*
 * Hangs a few moving signs on fixed tiles when the island is built. PutUp creates each through
 * Hang, which makes the sign a child of the thing on that tile, so it travels along when the thing
 * is carried. It needs a garden that already knows its things, or the signs go onto the bare map.
 */
namespace Tolvan.Demo;

/// <summary>Signs that hang on things of the map and grow with it: a bar, a clock and a button.</summary>
public static class Signs
{
    public static void PutUp(DemoGame game, Island island)
    {
        var place = new Vector2Int(19, 21);
        Work(Hang(game, island, "Bar", place, new Vector2(0, 1.1f)).Find("Bar")!.Get<Slider>()!);
        Wait(Hang(game, island, "Clock", place + new Vector2Int(1, 1), new Vector2(0, 1.3f)).Find("Ring")!.Get<Image>()!);
        for (var i = 0; i < 2; i++)
        {
            // Gives 18 23 and 21 22. Tile and bubble are declared inside the loop, so each click
            // handler keeps its own pair.
            var tile = place + new Vector2Int(3 * i - 1, 2 - i);
            var bubble = Hang(game, island, "Bubble", tile, new Vector2(0.1f, 1.35f));
            bubble.Find("Button")!.Get<Button>()!.Clicked += () =>
            {
                game.Diary.Note($"bubble {tile.X} {tile.Y}");
                game.Hud.Earn(bubble.Position, 5);
            };
        }
    }

    /// <summary>On what stands there, else on the bare map.</summary>
    private static SceneObject Hang(DemoGame game, Island island, string layout, Vector2Int tile, Vector2 offset)
    {
        var thing = island.Garden.Find(tile)?.Object;
        var sign = game.Layouts.Create(layout, thing ?? island.Root);
        // On the bare map the sign gets the same -30 as the layer of the things; on a thing, 1
        // nearer is enough.
        var place = new Vector3(offset, thing is null ? -30 : -1);
        sign.LocalPosition = thing is null ? place + DemoMap.PlaceOn(tile) : place;
        return sign;
    }

    private static void Work(Slider bar)
    {
        bar.Value = 0;
        // Fills in 4 seconds, stays full for half a second and starts again from 0.
        Tween.On(bar.Object).Value(() => 0, value => bar.Value = value, 1, 4, Ease.Linear).Wait(0.5f).Loop();
    }

    private static void Wait(Image ring)
    {
        ring.FillAmount = 0;
        Tween.On(ring.Object).Value(() => 0, value => ring.FillAmount = value, 1, 6, Ease.Linear).Loop();
    }
}
