/*
 * Reads small XML templates, creates scene objects from them and checks their values, layout and
 * error messages. Make wraps the text in a Template that reads it through a delegate, so the test
 * of faults keeps both Make and Create inside the call that is to throw. Elements such as probe
 * stand for component types, which the static constructor registers before any test runs.
 */
using System.Numerics;

namespace Tolvan.Engine.Tests;

public class TemplateTests : EngineTest
{
    static TemplateTests() => ComponentTypes.Register(typeof(TemplateTests).Assembly);

    [Fact]
    public void ACopyHasComponentsValuesAndInnerReferencesSetBeforeItIsCreated()
    {
        var template = Make("""
            <object name="Window" size="640 740">
              <probe name="Bar" left="20" right="40" top="10" height="80" speed="2.5" text="one\ntwo" color="#ff8000" target="Fill Area/Fill">
                <object name="Fill Area"><probe name="Fill" active="false"/></object>
              </probe>
            </object>
            """);
        var first = template.Create();
        var second = template.Create();
        Assert.Equal("Window(Clone)", first.Name);
        Assert.Null(first.Parent);

        // Taken from the second copy, so a reference that led into the first one would be noticed.
        var probe = second.Find("Bar")!.Get<Probe>()!;
        Assert.Equal((2.5f, "one\ntwo", new Color(1, 128 / 255f, 0)), (probe.Speed, probe.Text, probe.Color));
        Assert.Same(second.Find("Bar/Fill Area/Fill"), probe.TargetWhenCreated);
        Assert.Equal(new Vector2(580, 80), probe.Object.Rect!.Size);
        // The sides lie at -320 + 20 and 320 - 40, which gives the width 580 and the middle -10; y
        // is the upper edge, 370 - 10.
        Assert.Equal(new Vector3(-10, 360, 0), probe.Object.LocalPosition);
        Assert.False(second.Find("Bar/Fill Area/Fill")!.ActiveSelf);
    }

    /// <summary>
    /// The parent's pivot is its lower left corner, so positions count from there. In the third row
    /// the anchors span x from 150 to 300, the edges cut this to 160 to 280, and the middle is 220.
    /// </summary>
    [Theory]
    [InlineData("""right="10" top="20" size="40 30" """, 40, 30, 270, 65)]
    [InlineData("""anchor="top" left="10" top="0" size="40 30" """, 40, 30, 180, 85)]
    [InlineData("""anchor="0.5 0 1 1" left="10" right="20" top="0" bottom="0" """, 120, 100, 220, 50)]
    [InlineData("""fill="5 10" """, 290, 80, 150, 50)]
    public void EdgesAreTheParentsOrTheAnchors(string attributes, float width, float height, float x, float y)
    {
        var item = Make(
            $"""<object size="300 100" pivot="0 0"><object name="Child" pivot="0.5 0.5" {attributes}/></object>""")
            .Create().Find("Child")!;
        Assert.Equal(new Vector2(width, height), item.Rect!.Size);
        Assert.Equal(new Vector3(x, y, 0), item.LocalPosition);
    }

    /// <summary>
    /// Only the beginning of a message is compared; for the unclosed element just the file name is
    /// fixed, not the line or the wording.
    /// </summary>
    [Theory]
    [InlineData("<probe speed=\"fast\"/>", "test.xml:1: speed=\"fast\": a number wanted")]
    [InlineData("<object>\n<probr/></object>", "test.xml:2: no component is called probr")]
    [InlineData("<probe sped=\"1\"/>", "test.xml:1: Probe has no sped")]
    [InlineData("<probe target=\"Nowhere\"/>", "test.xml:1: target=\"Nowhere\": no such object")]
    [InlineData("<object>\n\n", "test.xml:")]
    public void FaultsNameFileLineAndWhatWasWanted(string text, string message)
    {
        var exception = Assert.Throws<TemplateException>(() => Make(text).Create());
        Assert.StartsWith(message, exception.Message);
    }

    private static Template Make(string text) => new("Window", () => TemplateReader.Read(text, "test.xml"));
}

public sealed class Probe : Component
{
    public float Speed { get; set; }

    public string Text { get; set; } = "";

    public Color Color { get; set; }

    public SceneObject? Target { get; set; }

    public SceneObject? TargetWhenCreated { get; private set; }

    /// <summary>
    /// Keeps what Target was at this moment, which shows whether it was set before the hook ran.
    /// </summary>
    protected override void OnCreate() => TargetWhenCreated = Target;
}
