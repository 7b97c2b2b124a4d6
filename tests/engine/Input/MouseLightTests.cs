/*
 * Checks the light a button takes on under a mouse: how it rises, what ends it and when it
 * returns. The constructor opens the start scene and puts one button in the middle of the canvas.
 * The tests then feed pointer events to Host.Input, run frames with Step and read the light
 * through the button's hit area. Pointer 0 plays the mouse and pointer 1 a finger. The light
 * changes over several frames, so assertions need enough steps before them.
 */
using System.Numerics;

namespace Tolvan.Engine.Tests;

public class MouseLightTests : EngineTest
{
    private static readonly Vector2 Middle = new(360, 640);

    private readonly SceneObject _canvas;
    private readonly SceneObject _button;
    private readonly HitArea _picture;

    public MouseLightTests()
    {
        StartScene.Open();
        _canvas = Host.Scene.FindActive("Canvas-Normal")!;
        _button = Widget("Button");
        _button.Add<Button>().Clicked += static () => { };
        _picture = _button.Get<HitArea>()!;
    }

    private float Light => _picture.Item!.Light;

    [Fact]
    public void AButtonLightsUpSoftlyUnderTheMouseAndNoFingerDoesThat()
    {
        Host.Input.OnPress(1, PointerButton.Left, Middle);
        Host.Input.OnMove(1, Middle + Vector2.One);
        Step(10);
        Host.Input.OnRelease(1, PointerButton.Left, Middle);
        Step(10);
        Assert.Equal(0, Light);

        // Two frames after the mouse arrives the light lies between 0.1 and 0.9 and after ten it
        // is exactly 1, so it must rise gradually.
        Host.Input.OnMove(0, Middle);
        Step(2);
        Assert.InRange(Light, 0.1f, 0.9f);
        Step(8);
        Assert.Equal(1, Light);
    }

    /// <summary>The mouse rests all the while.</summary>
    [Theory]
    [InlineData("covered")]
    [InlineData("scrolled away")]
    [InlineData("hidden")]
    [InlineData("disabled")]
    [InlineData("done")]
    [InlineData("pressed")]
    [InlineData("deaf")]
    [InlineData("left")]
    [InlineData("window lost")]
    [InlineData("finger")]
    public void TheLightEnds(string reason)
    {
        Host.Input.OnMove(0, Middle);
        Step(10);
        switch (reason)
        {
            case "covered":
                Widget("Window");
                break;
            case "scrolled away":
                // Moved up by 300 with a half height of 50, the button has its lower edge 250
                // above the mouse.
                _button.AddRect().AnchoredPosition = new Vector2(0, 300);
                break;
            case "hidden":
                // The button returns only after the mouse has moved off it, so a light kept from
                // before it was hidden would show.
                _button.SetActive(false);
                Step(10);
                _button.SetActive(true);
                Host.Input.OnMove(0, Vector2.One);
                Step();
                break;
            case "disabled":
                _button.Get<Button>()!.Interactable = false;
                break;
            case "done":
                _button.Add<MouseLight>().Answers = static () => false;
                break;
            case "pressed":
                Host.Input.OnPress(0, PointerButton.Left, Middle);
                break;
            case "deaf":
                Host.Input.IsEnabled = false;
                break;
            case "left":
                Host.Input.OnLeave();
                break;
            case "window lost":
                Host.Input.ReleaseAll();
                break;
            case "finger":
                Host.Input.OnPress(1, PointerButton.Left, Vector2.One);
                Host.Input.OnRelease(1, PointerButton.Left, Vector2.One);
                break;
        }

        Step(15);
        Assert.Equal(0, Light);
    }

    [Fact]
    public void ItGoesOnToWhatComesToLieUnderTheMouseAndComesBackAfterAClick()
    {
        var cover = Widget("Cover");
        Host.Input.OnMove(0, Middle);
        Step(10);
        Assert.Equal(0, Light);
        // No pointer event follows, so the frames alone must find the button under the resting
        // mouse.
        cover.DestroyNow();
        Step(15);
        Assert.Equal(1, Light);

        Host.Input.OnPress(0, PointerButton.Left, Middle);
        Step(10);
        Host.Input.OnRelease(0, PointerButton.Left, Middle);
        Step(10);
        Assert.Equal(1, Light);
    }

    [Fact]
    public void WhatPassesBelowARestingMouseStaysDark()
    {
        Host.Input.OnMove(0, Middle);
        Step(10);
        for (var i = 1; i < 50; i++)
        {
            // The offsets run through -75, 0, 75, 150 and -150. The button thus lies under the
            // mouse for four frames out of twenty, too short a stay to light it. The first five
            // rounds go unchecked because the light from the start has to fade.
            _button.AddRect().AnchoredPosition = new Vector2(0, 75 * (i % 5 - 2));
            Step(4);
            if (i > 5)
                Assert.Equal(0, Light);
        }
    }

    [Fact]
    public void ARestingMouseCostsNoMemory()
    {
        Host.Input.OnMove(0, Middle);
        Step(60);
        // The 60 frames before this let one-time allocations pass; the count covers this thread
        // alone.
        var before = GC.GetAllocatedBytesForCurrentThread();
        Step(60);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    private SceneObject Widget(string name)
    {
        // A widget made later lies above an earlier one at the same place, which the covering
        // cases rely on.
        var widget = new SceneObject(name, _canvas);
        widget.AddRect().SizeDelta = new Vector2(100);
        widget.Add<HitArea>();
        return widget;
    }
}
