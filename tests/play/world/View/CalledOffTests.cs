/*
 * Checks that a thing, a Glim or a gift held by the pointer goes back where it was when the drag
 * is called off, and where it lands when let go over a button or just off the shore. The tests
 * that call off press and move first, then hand over to Say, which carries out one of the ways in
 * No and releases the pointer. Afterwards they compare place and belongings with those noted
 * before the press.
 */
using OrvoGame.Home;
using OrvoGame.UI;
using OrvoGame.UI.Home;
using OrvoGame.World;

namespace Tolvan.Play.Tests.View;

/// <summary>What is taken up can be put back: by a key, by another button, and by letting go where nothing is.</summary>
public sealed class CalledOffTests : LawnTest
{
    private const int Seed = 1001101;
    private const int Mossling = 1011;

    /// <summary>
    /// Ways hands each value to the tests that call off. A new one needs a case in Say, or it is
    /// tried as a plain release.
    /// </summary>
    public enum No
    {
        Escape,
        RightButton,
        Window,
        BesideTheWindow,
        Pinch,
        LostWindow,
    }

    public static TheoryData<No> Ways => new(Enum.GetValues<No>());

    private Vector2 Home => TestPlayer.PlaceOf(At(0, 0));

    [Theory]
    [MemberData(nameof(Ways))]
    public void AThingGoesBackAndMergesNowhere(No no)
    {
        // Either end of the drag could merge: three lie in a column from the start, and the two at
        // (-1, -2) and (-1, -3) would make three with one dropped at (-1, -1). Five seeds
        // afterwards prove that neither happened.
        Stage.Put(Seed, At(0, 0), At(0, 1), At(0, 2), At(-1, -2), At(-1, -3));
        var owned = Stage.Owned();
        Player.Press(Home);
        Player.Move(Home, TestPlayer.PlaceOf(At(-1, -1)), 8);
        Say(no, TestPlayer.PlaceOf(At(-1, -1)));
        Player.Wait(1);
        Assert.Equal(owned, Stage.Owned());
        Assert.Equal(Seed, Stage.IdAt(At(0, 0)));
        Assert.Equal(5, Stage.TilesOf(Seed).Count);
        Assert.False(Widgets.IsShown("QuitUI"));

        // An ordinary drag must work again afterwards, so calling off may leave no press or hold
        // behind.
        Player.Drag(At(0, 0), At(1, 0));
        Player.Wait(1);
        Assert.Equal(0, Stage.IdAt(At(0, 0)));
    }

    [Theory]
    [MemberData(nameof(Ways))]
    public void AGlimGoesBack(No no)
    {
        var glim = Stage.Hatch(Mossling, At(0, 0));
        var (from, to) = (Hands.PlaceOf(glim.GetTransform()) + new Vector2(0, 20), TestPlayer.PlaceOf(At(-1, -1)));
        var place = glim.Position;
        Player.Press(from);
        Player.Move(from, to, 8);
        Say(no, to);
        // Compared without waiting, so the Glim's Info has to hold the old place as soon as the
        // pointer is released.
        Assert.Equal(place, glim.Info.Position);
        Assert.True(glim.IsAttachLayer);
    }

    [Theory]
    [MemberData(nameof(Ways))]
    public void AGiftGoesBack(No no)
    {
        var orbs = Stage.World.GetLootOrbLayer();
        orbs.PushOrb(At(0, 0), Seed, 1);
        Player.Wait(1);
        var orb = HomeManager.GetWorldInfo().LootOrbInfo.LootOrbInfoList[^1];
        // Noted before the press, as the drag may change the entry's Position.
        var place = orb.Position;
        var from = Hands.ToScreen(new Vector3(place, 0)) + new Vector2(0, 60);
        Player.Press(from);
        Player.Move(from, from + new Vector2(-150, 100), 8);
        Say(no, from + new Vector2(-150, 100));
        Player.Wait(1);
        Assert.Equal(place, orb.Position);
        Assert.Single(orb.ItemList);
    }

    [Fact]
    public void LandBehindAButtonIsLand()
    {
        Stage.Put(Seed, At(0, 0));
        var button = Hands.PlaceOf(Widgets.Get("NavigationUI/Folder/Content/Setting"));
        Player.Press(Home);
        Player.Move(Home, button, 8);
        Player.Release(button);
        Player.Wait(1);
        // The expected tile is the one that lies under the button on the screen.
        Assert.Equal([Stage.World.GetTileIndexWithScreenPos(button)], Stage.TilesOf(Seed));
    }

    /// <summary>By so many tiles from the middle of the last.</summary>
    [Theory]
    [InlineData(false, 1.4f, true)]
    [InlineData(false, 1.6f, false)]
    [InlineData(true, 1.4f, true)]
    [InlineData(true, 1.6f, false)]
    public void WhoMissesTheShoreByLittleMeansIt(bool isGlim, float beyond, bool isMeant)
    {
        var seaward = new Vector2Int(-1, 0);
        // Wanted is an awake tile with land at x + 1 and none at x - 1, neither beside it nor at y
        // - 1 or y + 1. With land at one of those corners the drop might be near another tile.
        var shore = Stage.AwakeTiles.First(tile => Stage.World.HasData(tile - seaward)
            && !Enumerable.Range(-1, 3).Any(y => Stage.World.HasData(tile + new Vector2Int(-1, y))));
        var start = shore - seaward;
        var glim = isGlim ? Stage.Hatch(Mossling, start) : null;
        if (!isGlim)
            Stage.Put(Seed, start);
        Player.LookAt(shore);
        Player.Wait(0.5f);
        var step = TestPlayer.PlaceOf(shore + seaward) - TestPlayer.PlaceOf(shore);
        var from = glim is null ? TestPlayer.PlaceOf(start) : Hands.PlaceOf(glim.GetTransform()) + new Vector2(0, 20);
        // The start is one tile inland, so the way is 1 + beyond tiles long: 2.4 for 1.4, which
        // ends 1.4 tiles past the middle of the shore. The limit lies between 1.4 and 1.6.
        var (last, to) = (from + step, from + (1 + beyond) * step);
        Player.Press(from);
        Player.Move(from, last, 8);
        // Goes on from above the shore in a second move, so that the shore is the last land passed
        // before the release.
        Player.Move(last, to, 4);
        Assert.True(TouchSystem.Instance.HoldsThing);
        Player.Release(to);
        Player.Wait(glim is null ? 1 : 0);
        Assert.Equal(isMeant ? shore : start, glim?.GetMapPosition() ?? Stage.TilesOf(Seed).Single());
    }

    /// <summary>
    /// Calls off a drag that is under way and ends with the release at the point last held. That
    /// something is held is checked first, as otherwise the thing would stay in place without any
    /// calling off.
    /// </summary>
    private void Say(No no, Vector2 held)
    {
        Assert.True(TouchSystem.Instance.HoldsThing);
        switch (no)
        {
            case No.Escape:
                Player.Type(Key.Escape);
                break;
            case No.RightButton:
                Player.Press(held, button: PointerButton.Right);
                Player.Release(held, button: PointerButton.Right);
                break;
            case No.Window:
                UIQueueHelper.Enqueue<SettingUI>();
                Player.Wait(0.5f);
                // The first argument is still the old point, and held then becomes the new one, so
                // the release below happens where the pointer is.
                Player.Move(held, held += new Vector2(5), 1);
                break;
            case No.Pinch:
                // A second pointer goes down 100 to the right while the first still holds. It is
                // lifted again here, the first one below.
                Player.Press(held + new Vector2(100), 1);
                Player.Step();
                Player.Type(Key.Escape);
                Player.Release(held + new Vector2(100), 1);
                break;
            case No.LostWindow:
                Host.Input.ReleaseAll();
                break;
            case No.BesideTheWindow:
                var beside = held with { X = -400 };
                Player.Move(held, beside, 1);
                held = beside;
                break;
        }

        Player.Release(held);
        // Closes the window only after the release, so that it isn't in the way of what the test
        // does next.
        if (no == No.Window)
            Player.Type(Key.Escape);
    }
}
