/*
 * Checks the mouse buttons, arrow keys and confirming keys against things on a lawn, addressed by
 * At. Many tests note a screen place, let the view move, and then ask which tile or thing is at
 * that place. Glide leaves the view in motion on purpose, so that the press after it meets a
 * moving map.
 */
using OrvoGame.UI;
using OrvoGame.World;

namespace Tolvan.Play.Tests.View;

/// <summary>What a mouse with several buttons and a keyboard do beside the one finger.</summary>
public sealed class DesktopHandsTests : LawnTest
{
    private const int Log1 = 3100101;
    private const int Bud = 1001301;
    private const int Glim = 1011;

    private static Vector2 Middle => Hands.ScreenMiddle;

    private static Vector2 Center => Hands.WorldAt(Middle);

    [Theory]
    [InlineData(PointerButton.Right)]
    [InlineData(PointerButton.Middle)]
    public void TheOtherButtonsPullTheViewByAThingAndLiftNothing(PointerButton button)
    {
        Stage.Put(Log1, At(0, 0));
        var (from, to) = (TestPlayer.PlaceOf(At(0, 0)), TestPlayer.PlaceOf(At(0, 0)) + new Vector2(150, 90));
        Player.Press(from, button: button);
        Player.Move(from, to, 5);
        Player.Press(to); // the left one is of no use meanwhile
        Player.Release(to);
        // A rest before the release, so that the view does not coast and the thing stays within a
        // pixel of the pointer.
        Player.Step(10);
        Player.Release(to, button: button);
        Player.Wait(0.5f);
        Assert.InRange(Vector2.Distance(to, TestPlayer.PlaceOf(At(0, 0))), 0, 1);
        Assert.Equal(Log1, Stage.IdAt(At(0, 0)));

        // Hooked up only now, for a press and release on one spot, which would be a tap with the
        // left button.
        TouchSystem.Instance.GlobalClick += static _ => Assert.Fail("It has tapped.");
        Player.Press(to, button: button);
        Player.Release(to, button: button);
    }

    [Fact]
    public void TheArrowKeysTakeTheViewAlongWithWhatIsInTheHandButNotBehindAWindow()
    {
        Stage.Put(Log1, At(0, 0));
        Player.Carry(At(0, 0), At(1, 0));
        // A screen place, noted before the view moves. The release happens there, so the thing has
        // to land on whichever tile has come under it.
        var (center, held) = (Center, TestPlayer.PlaceOf(At(1, 0)));
        Player.Hold(Key.Right, 0.3f);
        Assert.InRange(Center.X - center.X, 1.5f, 6);
        Player.Release(held);
        Player.Wait(1);
        Assert.Equal(WorldManager.GetMap().GetTileIndexWithScreenPos(held), Stage.TilesOf(Log1)[0]);

        MessageBoxHelper.ShowOkBox(103, 758, 385);
        Player.Wait(0.5f);
        // Read after half a second, when the earlier glide is over. Behind the window the key must
        // not move the view at all, hence no tolerance.
        center = Center;
        Player.Hold(Key.Up, 0.3f);
        Assert.Equal(center, Center);
    }

    [Theory]
    [InlineData(null)]
    [InlineData(Key.Right)]
    public void APressChoosesAThingThoughTheViewStillGlides(Key? arrow)
    {
        var log = Stage.Put(Log1, At(0, 0));
        Glide(arrow);
        Player.Tap(TestPlayer.PlaceOf(At(0, 0)));
        Assert.True(log.IsFocus);
    }

    /// <summary>Else the second tap of two would meet a neighbour.</summary>
    [Fact]
    public void APressEndsTheGlideThatAnArrowKeyHasLeft()
    {
        Glide(Key.Right);
        var place = TestPlayer.PlaceOf(At(0, 0));
        Player.Press(place);
        Player.Wait(0.2f);
        Assert.InRange(Vector2.Distance(place, TestPlayer.PlaceOf(At(0, 0))), 0, 1);
    }

    [Fact]
    public void WhatIsHeldForLongGoesAlongWithTheViewThoughTheHandRests()
    {
        Stage.Put(Log1, At(0, 0));
        var held = TestPlayer.PlaceOf(At(0, 0));
        Player.Press(held);
        // Long enough to take the thing up without any movement of the hand.
        Player.Wait(0.7f);
        Player.Hold(Key.Right, 0.3f);
        Player.Release(held);
        Player.Wait(1);
        // Shows first that the view has moved; otherwise the next check would also hold for a
        // thing never taken along.
        Assert.NotEqual(At(0, 0), Stage.TilesOf(Log1)[0]);
        Assert.Equal(WorldManager.GetMap().GetTileIndexWithScreenPos(held), Stage.TilesOf(Log1)[0]);
    }

    [Theory]
    [InlineData(null)]
    [InlineData(Key.Right)]
    public void APressSendsNoGlimToWorkThoughTheViewStillGlides(Key? arrow)
    {
        var bud = Stage.Put(Bud, At(0, 0));
        var glim = Stage.Hatch(Glim, At(0, 0));
        // Without this the glim could take up work by itself, and an order on the bud would not
        // prove that the tap gave it.
        glim.Work.CanAutoWork = false;
        Glide(arrow);
        Player.Tap(TestPlayer.PlaceOf(At(0, 0), 0.6f));
        Assert.Equal(glim, Stage.World.GetNpcLayer().GetFocusNpc());
        Assert.Null(Stage.World.WorkSys.PickupOrder(bud));
    }

    [Fact]
    public void EnterPressesTheWayOnButAnswersNoQuestionAndPaysNoPrice()
    {
        MessageBoxHelper.ShowOkBox(103, 758, 385);
        Player.Type(Key.Enter); // meant for what was there before
        Player.Wait(1);
        Assert.True(Widgets.IsShown("MessageBoxUI"));
        Player.Type(Key.Enter);
        Player.Wait(1);
        Assert.False(Widgets.IsShown("MessageBoxUI"));

        // The callback fails on any answer, yes or no. So Enter must not reach it, nor Escape,
        // which clears the box away for the next one.
        MessageBoxHelper.ShowConfirmBox(645, 646, _ => Assert.Fail("It has answered."));
        Player.Wait(1);
        Player.Type(Key.Enter);
        Player.Wait(1);
        Player.Type(Key.Escape);
        Player.Wait(1);

        MessageBoxHelper.ShowPurchaseBox(Log1, 5, _ => Assert.Fail("It has paid."));
        Player.Wait(1);
        Player.Type(Key.Space);
        Player.Wait(1);
        Assert.True(Widgets.IsShown("MessageBoxUI"));
    }

    /// <summary>By a notch of the wheel, or by a key that has just come up.</summary>
    private void Glide(Key? arrow)
    {
        if (arrow is not { } key)
        {
            // Returns without a wait, so the caller presses while the zoom still runs.
            Player.Wheel(Middle, 1);
            return;
        }

        Host.Input.OnKey(key, isDown: true);
        Player.Wait(0.2f);
        // The key is up when the caller goes on, so what still moves the view is the glide and not
        // the key.
        Host.Input.OnKey(key, isDown: false);
    }
}
