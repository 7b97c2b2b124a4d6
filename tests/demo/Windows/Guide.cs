using System.Collections;
using OrvoFramework;
using OrvoFramework.Helper;

namespace Tolvan.Demo;

/// <summary>
/// Darkens the screen but for a hole, through which taps reach what lies there: first a button, then something on the
/// map. Between the two nothing can be touched at all.
/// </summary>
public sealed class Guide(DemoGame game) : Component
{
    private const int Order = 15000;
    private const float Margin = 14;

    public static void Begin(DemoGame game)
    {
        var canvas = Host.Scene.FindActive(OrvoConfigure.CanvasTopName)!;
        if (canvas.Find("Guide(Clone)") is not null)
            return;
        var root = game.Layouts.Create("Guide", canvas);
        UIHelper.AddCanvasLayer(root, Order);
        root.Add(new Guide(game));
    }

    protected override void OnCreate() => StartRoutine(Lead());

    private IEnumerator Lead()
    {
        PointAt(game.Hud.Find("Market"));
        while (!game.Windows.Open.Any(static window => window is Market))
            yield return null;

        Block(true);
        yield return new WaitSeconds(1.2f);
        game.Windows.CloseTop();
        yield return new WaitSeconds(0.3f);
        Block(false);

        var thing = game.Island.FindInView();
        PointAt(thing.Position + new Vector3(-0.75f, -0.3f, 0), thing.Position + new Vector3(0.75f, 1.15f, 0));
        var coins = game.Hud.Coins;
        while (game.Hud.Coins == coins)
            yield return null;
        game.Diary.Note("guided");
        Object.Destroy();
    }

    private void Block(bool isOn)
    {
        Object.Find("Dark")!.SetActive(!isOn);
        Object.Find("Blocker")!.SetActive(isOn);
    }

    private void PointAt(SceneObject widget)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        widget.Rect!.GetWorldCorners(corners);
        PointAt(corners[0], corners[2]);
    }

    private void PointAt(Vector3 low, Vector3 high)
    {
        var min = UIHelper.WorldPosToCanvasPos(Object, low);
        var max = UIHelper.WorldPosToCanvasPos(Object, high);
        var (middle, size) = ((min + max) / 2, max - min);
        Place("Left", new Vector2(min.X, middle.Y), new Vector2(1000, 3840));
        Place("Right", new Vector2(max.X, middle.Y), new Vector2(1000, 3840));
        Place("Top", new Vector2(middle.X, max.Y), new Vector2(size.X, 2000));
        Place("Bottom", new Vector2(middle.X, min.Y), new Vector2(size.X, 2000));
        var ring = Place("Ring", middle, size + new Vector2(2 * Margin));
        ring.LocalScale = new Vector3(9, 9, 1);
        Tween.On(ring).Scale(1, 0.4f);
    }

    private SceneObject Place(string name, Vector2 place, Vector2 size)
    {
        var item = Object.Find($"Dark/{name}")!;
        (item.Rect!.AnchoredPosition, item.Rect.SizeDelta) = (place, size);
        return item;
    }
}
