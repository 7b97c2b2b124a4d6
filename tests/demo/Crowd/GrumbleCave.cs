/*
 * Keeps one grumble at a time: ComeOut creates it, a tap while it idles plays its death, and the
 * end of that animation destroys it and calls ComeOut again after a pause.
 */
namespace Tolvan.Demo;

/// <summary>A grumble stands about until it is tapped; when it has gone, the next one comes out.</summary>
public sealed class GrumbleCave(DemoGame game) : Component, IPointerClick
{
    private const string Kind = "npc_8002";

    private Skeleton? _grumble;

    public void OnPointerClick(PointerEvent pointer)
    {
        // Taps count only during idle, so a dying grumble is not started on its death again.
        if (_grumble is not { Current: "idle" } grumble)
            return;
        grumble.Play("die", loop: false);
        grumble.Completed = () =>
        {
            game.Diary.Note("grumble gone");
            grumble.Object.Parent!.Destroy();
            // The wait hangs on the cave's own object, as the grumble's has just been destroyed.
            Tween.On(Object).Wait(1.5f).Call(ComeOut);
        };
    }

    protected override void OnCreate()
    {
        Object.LocalPosition = DemoMap.PlaceOn(Camp.Middle + new Vector2Int(-1, 2)) + new Vector3(0, 0, Camp.Depth);
        ComeOut();
    }

    private void ComeOut()
    {
        var item = Files.Get<Template>($"npc/{Kind}", Kind).Create();
        item.SetParent(Object);
        item.Add(new CanvasGroup { Alpha = 0 });
        Tween.On(item).Fade(1, 0.4f);
        _grumble = item.Find("base")!.Get<Skeleton>()!;
    }
}
