/*
 * Checks how positions, angles, scales and anchored rectangles combine along a chain of parents.
 * The tests set local values and read world values back at once, without running a frame, so a
 * result must be current whenever it is read. Near compares vectors with a small tolerance, while
 * sizes are compared exactly.
 */
using System.Numerics;

namespace Tolvan.Engine.Tests;

public class PlacementTests : EngineTest
{
    [Fact]
    public void ChildrenFollowTurnedAndScaledParentsAndDepthOnlyAddsUp()
    {
        var parent = new SceneObject("parent")
        {
            LocalPosition = new Vector3(10, 0, -5), LocalAngle = 90, LocalScale = new Vector3(2, 2, 0),
        };
        var child = new SceneObject("child", parent) { LocalPosition = new Vector3(3, 0, -1) };
        // The child's 3 is scaled to 6 and turned by 90 degrees onto y, then moved by 10 along x.
        // Depth is plain addition, -5 and -1, so the parent's depth scale of 0 does not wipe it
        // out.
        Near(new Vector3(10, 6, -6), child.Position);

        parent.LocalPosition = new Vector3(0, 0, 0);
        Near(new Vector3(0, 6, -1), child.Position);
        Near(new Vector3(3, 0, 0), parent.WorldToLocal(new Vector3(0, 6, 0)));

        parent.LocalPosition = new Vector3(7, 7, 7);
        // A vector ignores the parent's position: (-2, 6) turned back by 90 degrees is (6, 2), and
        // halved it is (3, 1).
        Near(new Vector3(3, 1, 0), new Vector3(parent.VectorToLocal(new Vector2(-2, 6)), 0));
    }

    [Fact]
    public void ReparentingKeepsTheWorldPlacementOrTheLocalValues()
    {
        var parent = new SceneObject("parent") { LocalPosition = new Vector3(5, 5, 2), LocalScale = new Vector3(0.5f) };
        var item = new SceneObject("item") { LocalPosition = new Vector3(1, 2, 3) };
        item.SetParent(parent, keepWorldPlacement: true);
        Near(new Vector3(1, 2, 3), item.Position);
        // The parent's 0.5 is made up for by 2 in x and y only; depth is not scaled, so its factor
        // stays 1.
        Near(new Vector3(2, 2, 1), item.LocalScale);

        // Without keepWorldPlacement the local values stay and the world position jumps to them.
        item.SetParent(null);
        Near(item.LocalPosition, item.Position);
        Assert.Null(item.Parent);

        var mirrored = new SceneObject("mirrored") { LocalAngle = 20, LocalScale = new Vector3(-2, 2, 1) };
        item.LocalAngle = 30;
        var tip = item.LocalToWorld(Vector3.UnitX);
        // A mirroring parent reverses the sense of turning, so subtracting the angles, 30 - 20,
        // would not do. The tip of the x axis shows whether the direction survived.
        item.SetParent(mirrored, keepWorldPlacement: true);
        Near(tip, item.LocalToWorld(Vector3.UnitX));
    }

    [Fact]
    public void AnchorsStretchWithTheParentAtOnce()
    {
        var window = new SceneObject("window").AddRect();
        window.SizeDelta = new Vector2(640, 740);
        var bar = new SceneObject("bar", window.Object).AddRect();
        bar.Stretch(left: 20, top: 10, right: 40, bottom: 30);
        // 640 - 20 - 40 is 580 and 740 - 10 - 30 is 700. The unequal margins shift the middle by
        // (20 - 40) / 2 = -10 in x and (30 - 10) / 2 = 10 in y.
        Assert.Equal(new Vector2(580, 700), bar.Size);
        Near(new Vector3(-10, 10, 0), bar.Object.LocalPosition);

        window.SizeDelta = new Vector2(100, 100);
        Assert.Equal(new Vector2(40, 60), bar.Size);

        bar.Object.LocalPosition = new Vector3(0, 0, 0);
        Near(Vector3.Zero, bar.Object.Position);
    }

    [Fact]
    public void WhatHangsOnAMovingFrameMovesWithIt()
    {
        var canvas = new SceneObject("canvas") { IsMovingFrame = true };
        canvas.AddRect().SizeDelta = new Vector2(720, 1280);
        var corner = new SceneObject("corner", canvas).AddRect();
        corner.AnchorMin = corner.AnchorMax = Vector2.One;
        var icon = new SceneObject("icon", corner.Object) { LocalPosition = new Vector3(-10, 0, 0) };
        // The corner sits at half the canvas size, (360, 640), and the icon 10 to its left. At a
        // width of 800 the half is 400, which with the canvas at 1000 gives 1390.
        Near(new Vector3(350, 640, 0), icon.Position);

        canvas.LocalPosition = new Vector3(1000, 0, 0);
        Near(new Vector3(1350, 640, 0), icon.Position);

        canvas.Rect!.SizeDelta = new Vector2(800, 1280);
        Near(new Vector3(1390, 640, 0), icon.Position);
    }

    [Fact]
    public void ASquashedObjectGivesNoNonsense()
    {
        var flat = new SceneObject("flat") { LocalScale = Vector3.Zero };
        // A scale of zero has no inverse, so the answer has to be zero and not infinity or NaN.
        Near(Vector3.Zero, flat.WorldToLocal(new Vector3(3, 4, 0)));
    }

    private static void Near(Vector3 expected, Vector3 actual) =>
        Assert.True((expected - actual).Length() < 0.001f, $"expected {expected}, got {actual}");
}
