/*
 * Two components draw through the immediate gui: Tools makes a large window and a small one, Names
 * a label at its object's place. Controls are issued anew on each OnGui call, so whatever must
 * last between calls, such as window places, the chosen tab and scroll positions, is kept in
 * fields of Tools.
 */
namespace Tolvan.Shots;

/// <summary>The developers' windows with every control.</summary>
public sealed class GuiShot : Shot
{
    public override void Build()
    {
        new SceneObject("tools").Add<Tools>();
        new SceneObject("corner") { LocalPosition = new Vector3(2, -5.5f, 0) }.Add<Names>();
    }

    private sealed class Names : Component, IGuiHook
    {
        public void OnGui() => Host.Gui.LabelAt(
            Object.Position, "element\n1200501 idle", new GuiStyle { FontSize = 18, Alignment = Alignment.Bottom });
    }

    private sealed class Tools : Component, IGuiHook
    {
        private static readonly string[] Pages = ["Log", "Info", "Setting", "Profiler"];
        private static readonly string[] Levels = ["Low", "Medium", "High", "Very high"];
        /// <summary>
        /// Window takes the place and returns it, perhaps moved; without storing it a dragged
        /// window would jump back.
        /// </summary>
        private Rect _area = new(5, 5, 350, 400);
        private Rect _small = new(5, 440, 50, 30);
        private Vector2 _rows;
        private Vector2 _end;
        private float _width = 350;
        private string _id = "1200501";
        private int _page = 2;

        public void OnGui()
        {
            Host.Gui.Scale = 2;
            _area = Host.Gui.Window(0, _area, "<b>Developer tools</b>", Draw);
            // The ids 0 and 10 tell the two windows apart, so they must differ.
            _small = Host.Gui.Window(10, _small, "", () => Host.Gui.Button("<b>L</b>"));
        }

        private void Draw()
        {
            var gui = Host.Gui;
            // Only the top 25 units take the drag; the width of 1000 is more than the window ever
            // starts with.
            gui.DragWindow(new Rect(0, 0, 1000, 25));
            gui.Button("<b>Fps:60</b>", width: 100, height: 40);
            _page = gui.Tabs(_page, Pages, height: 30, maxWidth: 350);
            using (gui.Row())
            {
                gui.Button("<b>Clear</b>", width: 50, height: 25);
                // The toggles get constants and their results are dropped, so a click doesn't
                // change them.
                gui.Toggle(true, "Lock", width: 50, height: 25);
                // Takes up the room left in the row and so pushes the two counters to the right.
                gui.FlexibleSpace();
                gui.Toggle(true, "Info(12)", width: 65, height: 25);
                gui.Toggle(false, "Warning(0)", width: 80, height: 25);
            }

            gui.Label("<b>Window Settings</b>");
            using (gui.Column(gui.Skin.Box))
            {
                using (gui.Row())
                {
                    gui.Label("Width:", width: 60);
                    gui.RepeatButton("-", width: 30);
                    // Moves only the slider itself; the window's width comes from _area.
                    _width = gui.Slider(_width, 100, 630);
                    gui.RepeatButton("+", width: 30);
                }

                using (gui.Row())
                {
                    gui.Label("物品 Element");
                    _id = gui.TextField(_id, 9);
                    gui.Button("重启");
                }

                // Four levels at three a row give a second row with one; the choice stays on High.
                gui.SelectionGrid(2, Levels, 3);
            }

            using (gui.Scroll(ref _rows))
            {
                for (var i = 0; i < 12; i++)
                    using (gui.Row())
                    {
                        gui.Label($"Operating System {i}:", width: 140);
                        gui.Label("A rather long text, which is broken into lines where its column ends");
                    }
            }

            // Set before each pass, so the list is held at its last line however it was scrolled.
            _end.Y = float.MaxValue;
            using (gui.Scroll(ref _end, 60))
                foreach (var color in (string[])["White", "Yellow", "Red"])
                    gui.Label($"<color={color}>A line of the log in {color}</color> and on");
        }
    }
}
