/*
 * Checks the helpers that parse lists, format times and numbers, and place or fly effects. Numbers
 * reduces a formatted time to its figures, so that the wording in the language table does not
 * matter. The effect tests open StartScene first and build their objects with Widget and Layer. No
 * Main runs there, so the flying test advances motion and host itself.
 */
using System.Text.RegularExpressions;
using OrvoFramework.Core.Async.Group;
using OrvoFramework.Core.Motion;
using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.Helper;
using Resource;

namespace OrvoGame.Tests;

public class MiscHelperTests : GameTest
{
    private const string SplitError = "config field split error : empty chunk (1,, ,3)";

    private static readonly AssetUri Effect = ResDefine.SfxCommon.EffCommonHighlevel;

    /// <summary>
    /// Blank text gives null, not an empty array. The last case has two empty chunks, one of them a
    /// space; each is skipped with its own warning.
    /// </summary>
    [Theory]
    [InlineData("1,2,3", new[] { 1, 2, 3 })]
    [InlineData(" 1 , -2", new[] { 1, -2 })]
    [InlineData(" ", null)]
    [InlineData("1,, ,3", new[] { 1, 3 }, SplitError, SplitError)]
    public void ListsAreReadFromText(string text, int[]? numbers, params string[] warnings)
    {
        using var lines = new LogLines();

        Assert.Equal(numbers, MiscHelper.ParseArray(text));

        Assert.Equal(warnings, lines);
    }

    /// <summary>
    /// 7325 seconds are 2 hours, 2 minutes and 5 seconds. 93780 are 1 day, 2 hours and 3 minutes,
    /// and with days the seconds are no longer shown. Mail shows only the largest unit, and no
    /// figure at all for a minute or less.
    /// </summary>
    [Theory]
    [InlineData(-5, "-5", "")]
    [InlineData(59, "59", "")]
    [InlineData(60, "1 0", "")]
    [InlineData(7325, "2 2 5", "2")]
    [InlineData(93780, "1 2 3", "1")]
    public void TimesShowTheirLargestUnits(long seconds, string countdown, string mail)
    {
        LoadTables();
        Lang.SetZone(Lang.LangZone.EnUs);

        Assert.Equal(countdown, Numbers(MiscHelper.FormatDate(seconds)));
        Assert.Equal(mail, Numbers(MiscHelper.FormatMailDate(seconds)));
    }

    [Theory]
    [InlineData(7, "7")]
    [InlineData(1234567, "1 234 567")]
    [InlineData(-1234, "-1 234")]
    public void LongNumbersAreReadable(int number, string text) => Assert.Equal(text, MiscHelper.FormatNumber(number));

    [Fact]
    public void AnEffectBehindAWidgetStaysInsideItsWindow()
    {
        StartScene.Open();
        var window = Layer(Host.Scene.FindActive("Canvas-Normal")!, 1100);
        var icon = Widget(window);

        var sfx = MiscHelper.PlayParticleSfxBack(icon, Effect)!;

        // The icon is raised to 1110 and the effect lies between it and the window's 1100, so it
        // is behind the icon but not behind the window.
        Assert.Equal(1110, icon.Get<Canvas>()!.SortingOrder);
        var renderers = new List<Renderer>();
        sfx.GetTransform().GetAll(renderers);
        Assert.All(renderers, static renderer => Assert.InRange(renderer.SortingOrder, 1101, 1109));
        Assert.NotEmpty(renderers);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    public void FlyingThingsArriveAndAreGone(int count)
    {
        StartScene.Open();
        GroupManager.Startup();
        MotionManager.Startup();
        var window = Widget(Host.Scene.FindActive("Canvas-Normal")!);
        var arrivals = 0;

        MiscHelper.PlayFlyItems(window, Effect, Vector2.Zero, Vector2.One, 1, count, () => arrivals++);

        // With nothing to fly the callback runs at once. Otherwise the things are children of the
        // window until they arrive, and the callback runs once for all of them, not once each.
        Assert.Equal((count, count == 0 ? 1 : 0), (window.ChildCount, arrivals));
        for (var time = 0f; time < 2; time += 0.1f)
        {
            MotionManager.Tick(0.1f);
            Host.Step(0.1f);
        }
        Assert.Equal((0, 1), (window.ChildCount, arrivals));
    }

    private static SceneObject Widget(SceneObject parent)
    {
        var widget = new SceneObject("widget", parent);
        widget.AddRect();
        return widget;
    }

    private static SceneObject Layer(SceneObject parent, int order)
    {
        var layer = Widget(parent);
        UIHelper.AddCanvasLayer(layer, order);
        return layer;
    }

    private static string Numbers(string text) => string.Join(' ', Regex.Matches(text, "-?[0-9]+"));
}
