/*
 * Plays clips written as XML on a small dialog with a face and a mark, and checks the poses,
 * events and parameters that result. The constructor builds the scene, AddPlayer attaches a player
 * with a fresh clip set, and the tests advance the clock by hand. Curve parsing and the messages
 * for broken files are tested without a scene.
 */
using System.Numerics;

namespace Tolvan.Engine.Tests;

public class ClipTests : EngineTest
{
    /// <summary>
    /// A part is named by its path below the player's object, and the empty name is that object
    /// itself. A key may carry its time before a colon.
    /// </summary>
    private const string Text = """
        <clips>
          <clip name="in" length="1">
            <part name="Face" x="-100 0.5:-50 0" ease="linear" alpha="0 1"/>
            <part name="Face/Mark" shown="0 0.5:1"/>
            <part name="" scale="0.5 0.5:2 1"/>
            <event name="start" at="0"/>
            <event name="end" at="1"/>
          </clip>
          <clip name="spin" length="0.5" loop="true"><part name="Face" angle="0 360" ease="linear"/></clip>
          <clip name="open" length="0.2" when="Open"><part name="Face" y="0 10"/></clip>
          <clip name="shut" length="0.2" when="not Open"><part name="Face" y="10 0"/></clip>
        </clips>
        """;

    private readonly SceneObject _dialog;
    private readonly SceneObject _face;

    public ClipTests()
    {
        _dialog = new SceneObject("Dialog");
        _dialog.AddRect().SizeDelta = new Vector2(600, 400);
        _face = new SceneObject("Face", _dialog);
        // With both anchors in the corner the face's place is measured from there, so its anchored
        // position of (30, 20) holds when the dialog changes size.
        _face.AddRect().AnchorMin = _face.AddRect().AnchorMax = Vector2.Zero;
        _face.AddRect().AnchoredPosition = new Vector2(30, 20);
        _ = new SceneObject("Mark", _face);
    }

    [Fact]
    public void WhileTimeStandsStillNoEventIsToldAgain()
    {
        var told = new List<string>();
        // The listener comes after the player has started and still hears "start": an event at
        // time 0 is told by the first step, not on adding.
        AddPlayer("in").Event = told.Add;
        Host.Clock.Scale = 0;
        Host.Step(0.1f);
        Host.Step(0.1f);
        Host.Clock.Scale = 1;
        Host.Step(0.1f);
        Assert.Equal(["start"], told);
    }

    [Fact]
    public void AClipMovesThingsAboutTheirPlaceAndEndsThere()
    {
        var told = new List<string>();
        var player = AddPlayer("in");
        player.Event = told.Add;
        // The entrance is posed on adding, before any step. Keys are offsets from the resting
        // place, so x is 30 - 100 = -70.
        Assert.Equal(
            (-70, 0, 0.5f), (_face.Rect!.AnchoredPosition.X, _face.Get<CanvasGroup>()!.Alpha, _dialog.LocalScale.X));

        Step(1, 0.25f);
        // A quarter in, x is halfway from -100 to -50, so 30 - 75 = -45. The mark stays hidden
        // until 0.5.
        Assert.Equal(
            (-45, 0.25f, false),
            (_face.Rect.AnchoredPosition.X, _face.Get<CanvasGroup>()!.Alpha, _face.Find("Mark")!.ActiveSelf));
        Assert.Equal(["start"], told);
        // Resizing in the middle of the clip must not spoil the place that the face returns to.
        _dialog.Rect!.SizeDelta = new Vector2(800, 400);
        Step(3, 0.25f);
        Assert.Equal(
            (30, 1, true), (_face.Rect.AnchoredPosition.X, _dialog.LocalScale.X, _face.Find("Mark")!.ActiveSelf));
        Assert.Equal((false, "start end", 1), (player.IsPlaying, string.Join(' ', told), player.LengthOf("in")));
    }

    [Fact]
    public void SwitchedOffAPlayerFreezesAndStoppedItLeavesThingsAlone()
    {
        var player = AddPlayer("spin");
        // 0.625 s is one round of 0.5 s and a quarter of the next, and a quarter of 360 is 90.
        Step(1, 0.625f);
        Assert.Equal(90, _face.LocalAngle, 3);
        player.Enabled = false;
        Step(1, 0.1f);
        Assert.Equal(90, _face.LocalAngle, 3);
        player.Enabled = true;
        player.Stop();
        _face.LocalAngle = 5;
        Step(1, 0.1f);
        Assert.Equal((5, false), (_face.LocalAngle, player.IsPlaying));
    }

    [Fact]
    public void ParametersPlayTheClipsThatWaitForThem()
    {
        var player = AddPlayer(null);
        player.Set("Open", true);
        Step(2, 0.1f);
        Assert.Equal((30, true), (_face.Rect!.AnchoredPosition.Y, player.IsSet("Open")));
        // Only a change of value starts a clip; setting the same one again leaves the player at
        // rest.
        player.Set("Open", true);
        Assert.False(player.IsPlaying);
        player.Set("Open", false);
        Step(2, 0.1f);
        Assert.Equal(20, _face.Rect.AnchoredPosition.Y);
        player.Trigger("Open");
        Assert.True(player.IsPlaying);
    }

    [Fact]
    public void CurvesFlowThroughTheirKeysAndNeverBeyond()
    {
        // Keys without a time are spread evenly between their neighbours with one: 10 falls at
        // 0.45 and the second 0 at 0.95. Before the first key its value holds.
        var curve = Curve.Parse("0 10 0.9:0 0 2")!;
        Assert.Equal((0, 10, 0, 0, 2), (curve.At(-1), curve.At(0.45f), curve.At(0.9f), curve.At(0.95f), curve.At(1)));
        for (var t = 0f; t < 0.9f; t += 0.01f)
            Assert.InRange(curve.At(t), 0, 10);
        // The curve must pass its middle key at about full slope, 2 × 0.02 = 0.04. One that came
        // to rest at each key would give nearly 0 here.
        var slope = Curve.Parse("0 1 2")!;
        Assert.InRange(slope.At(0.51f) - slope.At(0.49f), 0.03f, 0.05f);
    }

    [Theory]
    [InlineData("<clip name='a'/>", "length")]
    [InlineData("<clip name='a' length='1'><part name='x' y='0 hop'/></clip>", "0 hop")]
    [InlineData("<clip name='a' length='1'><part name='x' y='0 0.8:1 0.2:0'/></clip>", "0.8:1")]
    [InlineData("<clip name='a' length='1'><part name='x' tilt='0'/></clip>", "tilt")]
    [InlineData("<part name='leg'/><clip name='a' length='1'><part name='arm' y='0'/></clip>",
        "no part arm; there are leg")]
    public void ABrokenFileIsRefusedWithItsLine(string inner, string fault)
    {
        var set = new ClipSet("x", () => TemplateReader.Read($"<clips>\n{inner}</clips>", "x.xml"));
        var message = Assert.Throws<TemplateException>(() => set.Clips).Message;
        Assert.StartsWith("x.xml:2: ", message);
        Assert.Contains(fault, message);
    }

    private ClipPlayer AddPlayer(string? entrance)
    {
        // Entrance must be set before the player is added, since adding starts it.
        var player = new ClipPlayer
        {
            Clips = new ClipSet("talk", () => TemplateReader.Read(Text, "talk.xml")), Entrance = entrance,
        };
        _dialog.Add(player);
        return player;
    }
}
