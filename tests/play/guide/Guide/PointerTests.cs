/*
 * Opens the guide's masks, hands, hints and arrows directly, without playing a lesson, and checks
 * where they stand and which taps they let through. The Mask helpers put a mask with the text of
 * TipRow on a target, and Tap steps a frame, taps the widget's place on the screen and waits. The
 * constructor's listener gathers the taps that masks report, which the tests compare with the
 * windows that opened.
 */
using OrvoFramework.Core.Event;
using OrvoFramework.Game;
using OrvoGame;
using OrvoGame.Config;
using OrvoGame.Guide;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.UI;
using OrvoGame.UI.Guide;
using OrvoGame.UI.Shop;
using OrvoGame.World;
using Resource;

namespace Tolvan.Play.Tests;

public sealed class PointerTests : PlayTest
{
    private const int TipRow = 242;

    /// <summary>
    /// xUnit builds a new instance for each case, so the list starts empty each time.
    /// </summary>
    private readonly List<int> _maskTaps = [];

    public PointerTests() => EventManager.Register<ClickMaskEvent>(evt => _maskTaps.Add(evt.GuideId));

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AMaskTellsOfTapsAndLetsOnlyItsHoleThrough(bool holeTakesTaps)
    {
        Mask("NavShop", holeTakesTaps);
        Tap("NavLevel");
        Assert.Equal([TipRow], _maskTaps);
        Assert.True(UIManager.IsClosed<ReadyUI>());

        Tap("NavShop");
        // The tap beside the hole has already left one entry. A hole that takes taps adds a second
        // and keeps the shop closed; one that lets them through adds none, and the shop opens.
        Assert.Equal(holeTakesTaps ? 2 : 1, _maskTaps.Count);
        Assert.Equal(!holeTakesTaps, UIManager.IsOpened<ShopUI>());
    }

    [Fact]
    public void AMaskThatFadesTakesNoTaps()
    {
        var mask = Mask("NavLevel", holeTakesTaps: true);
        Player.Wait(0.2f);
        GuideManager.HideMask();
        // The tap lands while the mask is fading. The pause at the end of Tap then lets the fade
        // finish, so that the mask counts as closed below.
        Tap("NavShop");
        Assert.Empty(_maskTaps);
        Assert.True(UIManager.IsOpened<ShopUI>());
        Assert.True(mask.IsClosed);
    }

    [Theory]
    [InlineData("NavShop", true, true)]
    [InlineData("NavLevel", true, false)]
    [InlineData("NavLevel", false, true)]
    public void AHandKeepsTapsFromAllButItsTargetWhenAsked(string target, bool blocks, bool opensShop)
    {
        GuideManager.ShowHand(target, Vector2.Zero, blocks);
        Tap("NavShop");
        Assert.Equal(opensShop, UIManager.IsOpened<ShopUI>());
    }

    [Theory]
    [InlineData(960, 1280)]
    [InlineData(540, 1200)]
    public void HoleAndHandStayOnTheirTargetsThroughAResizeAndAGlide(int width, int height)
    {
        var at = Stage.Lawn(Player);
        var sign = SceneHelper.OpenUI<GuideTapUI>(Stage.Put(1001301, at).GetTransform(), Vector3.Zero, 1)!;
        Player.Step();
        // One pointer follows a widget of the interface, the other a sign in the world. The resize
        // moves the first and the glide of the map the second, so both kinds are checked in every
        // frame.
        GuidePointerUI[] pointers =
            [GuideManager.ShowHand("NavLevel", Vector2.Zero, true)!, Mask(sign.FindChild("Tip")!)];
        Player.Resize(width, height);
        WorldManager.GetMap().MoveTo(at + new Vector2Int(1, 2), 9, 0.5f);
        for (var frame = 0; frame < 30; frame++)
        {
            Player.Step();
            foreach (var pointer in pointers)
                Assert.InRange(Vector2.Distance(Hands.PlaceOf(pointer.Center), Hands.PlaceOf(pointer.Target!)), 0, 1);
        }
    }

    /// <param name="x">Of the hole, from the middle of the screen.</param>
    [Theory]
    [InlineData(720, 1280, 0)]
    [InlineData(1600, 900, -1000)]
    [InlineData(1600, 900, 400)]
    public void EveryTipFitsAndKeepsOnTheScreenAndOffTheHoleButNearIt(int width, int height, int x)
    {
        Player.Resize(width, height);
        Player.Step();
        var screen = Configure.CanvasRoot.Rect!.Bounds;
        foreach (var row in ConfigManager.Guide.GetLineList().Values.Where(static row => row.Des > 0))
        for (var y = -600; y <= 600; y += 150)
        {
            var mask = GuideManager.ShowMask(new(x, y), new(340, 116), default, row.Id, false, GuideMaskShape.Circle);
            var box = mask.FindChild("TipsContent")!.Rect!;
            var area = Rect.FromCorners(box.OffsetMin, box.OffsetMax);
            var text = mask.GetComponent<Label>("TipsContent/DesText")!;
            // Half the hole's width is 170, so the forbidden square reaches 40 beyond it on each
            // side. With x at 400 the square runs from 190 to 610, and the tip's centre may lie
            // between 40 and 760.
            Assert.True(
                screen.Contains(area) && !area.Overlaps(new Rect(x - 210, y - 210, 420, 420)), $"{row.Id} at {y}");
            Assert.InRange(area.Center.X, x - 360, x + 360);
            Assert.True(text.MeasuredHeight <= text.Rect.Size.Y, text.Text);
            UIManager.CloseUI(mask);
        }
    }

    [Fact]
    public void TheDragThatAHintShowsIsOneThatMerges()
    {
        var at = Stage.Lawn(Player);
        // Two pairs of petals lie apart once the next line has added the fourth. A drag that
        // merges three leaves one behind, while one that misses leaves all four.
        Stage.Put(8001101, at + new Vector2Int(0, -2), at + new Vector2Int(0, 2), at + new Vector2Int(1, 3));
        var petal = Stage.Put(8001101, at + new Vector2Int(0, -1)).GetTransform();
        var hint = SfxManager.PlayParticleSfx(petal, ResDefine.SfxGuide.EffGuideArrowU3, isLoop: true)!
            .GetTransform().Get<DragHint>()!;
        Player.Step(2);
        Player.Drag(hint.From, hint.To);
        Player.WaitUntil(() => Stage.TilesOf(8001101).Count == 1);
    }

    [Fact]
    public void AHandShowsTheSameDragUntilItsThingIsGone()
    {
        var at = Stage.Lawn(Player);
        var petal = Stage.Put(8001101, at);
        var aim = MatrixUtil.TileToWorldVector(new Vector2(2, 0));
        var window = UIManager.OpenUI<GuideHandUI>()!;
        window.ShowDrag(petal.GetTransform(), aim);
        var hand = window.FindChild("Hand")!;
        // The waits add up: halfway at 0.25, at the end at 0.5, and halfway again at 1.75, which
        // fits a round of 1.5 seconds. At 2.25, between two passes, the hand must be hidden.
        foreach (var (time, part) in new[] { (0.25f, 0.5f), (0.25f, 1), (1.25f, 0.5f) })
        {
            Player.Wait(time);
            var way = TestPlayer.PlaceOf(at + new Vector2Int(2, 0)) - TestPlayer.PlaceOf(at);
            Assert.InRange(Vector2.Distance(Hands.PlaceOf(hand), TestPlayer.PlaceOf(at) + way * part), 0, 20);
        }

        Player.Wait(0.5f);
        Assert.False(hand.IsActive);
        // Nobody closes the window here; it has two frames to notice that its petal is gone.
        petal.PopSelf();
        Player.Step(2);
        Assert.True(window.IsClosed);
    }

    [Fact]
    public void EachTapAtThePaceOfTheHandBringsAnEgg()
    {
        var at = Stage.Lawn(Player);
        Stage.Put(7900001, at);
        using var step = new ClickElementUntilPop(7900001, false);
        step.Start();
        // Three taps, 1.1 seconds apart, must be enough to finish the step, so a tap that brings
        // nothing makes the wait below run out.
        for (var i = 0; i < 3; i++)
        {
            Player.Wait(1.1f);
            Player.Tap(at);
        }
        Player.WaitUntil(() => !step.IsGuiding, 2);
    }

    [Theory]
    [InlineData(ArrowHelper.ArrowType.UILeft, 1, 0)]
    [InlineData(ArrowHelper.ArrowType.UIRight, -1, 0)]
    [InlineData(ArrowHelper.ArrowType.Scene, 0, 0)]
    public void AnArrowStandsOnItsSideNodsTwiceAndGoes(ArrowHelper.ArrowType type, int x, int y)
    {
        var arrow = ArrowHelper.PlayArrow(type, new Vector3(5, 7, 0), Widgets.Get("NavShop"), 0.8f);
        // Taking off the given offset leaves the shift that the arrow adds itself: right for
        // UILeft, left for UIRight, none for Scene.
        var place = arrow.LocalPosition - new Vector3(5, 7, 0);
        Assert.Equal((x, y), (MathF.Sign(place.X), MathF.Sign(place.Y)));
        Player.Wait(3);
        Assert.True(arrow.Exists());
        // Together with the check before, this puts the arrow's end between 3 and 3.4 seconds.
        Player.Wait(0.4f);
        Assert.False(arrow.Exists());
    }

    private static GuideMaskUI Mask(string target, bool holeTakesTaps) => Mask(Widgets.Get(target), holeTakesTaps);

    private static GuideMaskUI Mask(SceneObject target, bool holeTakesTaps = false) =>
        GuideManager.ShowMask(target, GuideArrowDirection.Up, TipRow, holeTakesTaps, GuideMaskShape.Circle)!;

    private void Tap(string widget)
    {
        Player.Step();
        Player.Tap(Hands.PlaceOf(Widgets.Get(widget)));
        Player.Wait(0.4f);
    }
}
