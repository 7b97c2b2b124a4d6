/*
 * Shows one pull on a list at nine moments, in three rows of three. Each cell opens its own list
 * window and gives it a Finger, which sends press, moves and release to the host's input, frame by
 * frame. The list thus reacts through its normal input path.
 */
namespace Tolvan.Shots;

/// <summary>Nine moments of one gesture: a finger pulls a list beyond its upper end and lets go.</summary>
public sealed class ListPullShot : Shot
{
    private const float Scale = 0.36f;

    private static readonly float[] Moments = [0.1f, 0.2f, 0.3f, 0.4f, 0.52f, 0.55f, 0.6f, 0.7f, 0.9f];

    public override int Frames => Film.Frames;

    public override void Build()
    {
        var film = Film.Begin(new Color(0.35f, 0.32f, 0.5f));
        for (var i = 0; i < Moments.Length; i++)
        {
            // Each window gets a pointer id of its own, from 1 to 9, so the gestures do not mix.
            var finger = i + 1;
            film.Show(Moments[i], new Vector2(i % 3 * 238 - 238, 400 - i / 3 * 400), () =>
            {
                // Open returns the list; its parent is the window, which has to be scaled as a
                // whole.
                var window = ListWindow.Open().Object.Parent!;
                window.LocalScale = new Vector3(Scale);
                window.Add(new Finger(finger));
                return window;
            });
        }
    }

    /// <summary>Half a second down, first quickly, then slower.</summary>
    private sealed class Finger(int id) : Component, IFrameHook
    {
        private const int Last = 30;

        private readonly SpriteRenderer _hand = new SceneObject("Hand").Add<SpriteRenderer>();
        private int _frame;

        public void OnFrame()
        {
            // Frame 1 starts the way at 0. By frame 16 it is at 0.875, so y has gone from 260 to
            // -230 of the -300 it nears.
            var way = Ease.OutCubic.At((_frame - 1f) / Last);
            var place = Object.LocalToWorld(new Vector3(60, 260 - 560 * way, 0));
            var screen = Host.Camera!.WorldToScreen(place);
            var point = new Vector2(screen.X, screen.Y);
            // Frame 0 presses, 1 to 29 move and 30 releases; later frames send nothing and the
            // hand stays hidden.
            if (_frame == 0)
                Host.Input.OnPress(id, PointerButton.Left, point);
            else if (_frame < Last)
                Host.Input.OnMove(id, point);
            else if (_frame == Last)
                Host.Input.OnRelease(id, PointerButton.Left, point);
            _hand.Object.LocalPosition = place;
            _hand.Object.SetActive(_frame < Last);
            _frame++;
        }

        protected override void OnCreate()
        {
            _hand.Sprite = Pictures.Get("ui-hand");
            _hand.SortingOrder = 1;
            _hand.Object.LocalScale = new Vector3(0.6f);
        }
    }
}
