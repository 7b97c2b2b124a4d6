namespace Tolvan.Demo;

/// <summary>Words that rise from a place on the map, above all signs there, and fade.</summary>
public static class Toast
{
    private const int Order = 15;

    public static void Show(DemoGame game, SceneObject parent, Vector3 place, string text)
    {
        var toast = game.Layouts.Create("Toast", parent);
        toast.LocalPosition = place with { Y = place.Y + 0.3f, Z = -80 };
        toast.Get<Canvas>()!.SortingOrder = Order;
        toast.Find("Text")!.Get<Label>()!.Text = text;
        Tween.On(toast).Fade(1, 0.2f).Wait(0.6f).Fade(0, 0.2f).Call(toast.Destroy);
        Tween.On(toast).Move(toast.LocalPosition + new Vector3(0, 0.8f, 0), 1, Ease.OutCubic);
    }
}
