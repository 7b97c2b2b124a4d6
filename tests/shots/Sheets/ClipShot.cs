/*
 * Shows three small window layouts, each playing its entrance clip, at six moments. The layouts
 * are written here as text and name their clips and sprites by bundle. For each moment the film
 * gets a function that builds a fresh copy of the layout under a holder in the normal canvas, so
 * no two moments share an object.
 */
namespace Tolvan.Shots;

/// <summary>Clips of window layouts at growing moments: the talk dialog, the goal banner, the daily chest.</summary>
public sealed class ClipShot : Shot
{
    /// <summary>
    /// The images are siblings with names of their own, as clips address what they move by name;
    /// renaming one can cut it off from its clip.
    /// </summary>
    private const string Talk = """
        <object name="Talk" size="640 260" add="ClipPlayer" ClipPlayer.clips="clips(talkui)" ClipPlayer.entrance="talkui_dialog_in_left">
          <image name="LeftDeco" sprite="atlas/main(ui-plate)" size="180 180" at="-220 10"/>
          <image name="LeftAvatar" sprite="atlas/atlas(glim-head)" at="-220 10" size="168 138"/>
          <image name="Text" sprite="atlas/main(ui-bubble)" size="380 130" at="90 20"/>
          <image name="LeftName" sprite="atlas/main(ui-pill)" size="160 44" at="-220 -90"/>
        </object>
        """;

    private const string Banner = """
        <object name="Banner" size="640 260" add="ClipPlayer" ClipPlayer.clips="clips(guideheadup)" ClipPlayer.entrance="guideheadup_finish">
          <image name="Target" sprite="atlas/main(ui-panel)" size="500 120">
            <image name="Operate" sprite="atlas/main(icon-star)" size="80 80" at="-180 0"/>
            <image name="Check" sprite="atlas/main(ui-badge)" size="64 64" at="190 0"/>
          </image>
          <image name="PraiseText" sprite="atlas/main(ui-ribbon)" size="360 74" at="0 -110"/>
        </object>
        """;

    private const string Chest = """
        <object name="Chest" size="300 260" add="ClipPlayer" ClipPlayer.clips="clips(dailychest)" ClipPlayer.entrance="dailychest_show">
          <image name="TimeBar" sprite="atlas/main(ui-bar-back)" size="220 40" at="0 -80"/>
          <image name="BoxImage" sprite="atlas/main(icon-chest)" size="130 130"/>
        </object>
        """;

    /// <summary>
    /// The loop in Build reads exactly six moments from each row: fewer would throw, and further
    /// ones would be ignored.
    /// </summary>
    private static readonly (string Text, float[] Moments)[] Rows =
    [
        (Talk, [0.05f, 0.12f, 0.2f, 0.28f, 0.36f, 0.5f]),
        (Banner, [0.05f, 0.15f, 0.25f, 0.35f, 0.45f, 0.7f]),
        (Chest, [0.7f, 1, 1.17f, 1.3f, 1.5f, 2.2f]),
    ];

    public override int Frames => Film.Frames;

    public override void Build()
    {
        var film = Film.Begin(new Color(0.62f, 0.82f, 0.86f));
        // Both bundles are loaded before a layout that names their clips and sprites is read.
        Files.Load("clips");
        Files.Load("atlas/main");
        var canvas = Host.RootCanvas!.Object.Find("UI/Canvas-Normal")!;
        for (var row = 0; row < Rows.Length; row++)
            for (var i = 0; i < 6; i++)
            {
                // Declared inside the loop, so each function keeps its own text; the loop
                // variables themselves are shared by all functions that capture them.
                var (text, moments) = Rows[row];
                // Each layout fills two columns and three lines, 140 apart. That makes 420 a
                // layout, the step between rows: the chest begins at 530 - 840 = -310.
                var place = new Vector2(-180 + i % 2 * 360, 530 - 140 * (i / 2) - 420 * row);
                film.Show(moments[i], place, () =>
                {
                    // The holder carries the half size, which leaves the layout's own root free
                    // for its clip.
                    var holder = new SceneObject("Holder", canvas) { LocalScale = new Vector3(0.5f) };
                    holder.AddRect();
                    new Template("Layout", () => TemplateReader.Read(text, "ClipShot.cs")).Create().SetParent(holder);
                    return holder;
                });
            }
    }
}
