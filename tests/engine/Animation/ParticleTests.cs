/*
 * Runs particle systems frame by frame and checks how many particles live, where they are and what
 * the frames allocate. Add puts a system on an object of its own, and Place builds its geometry to
 * find where the particles are in the world. A plain step lasts a sixtieth of a second, so a rate
 * of 60 gives one particle a step. Random spreads and rounding are met with ranges.
 */
using System.Numerics;

namespace Tolvan.Engine.Tests;

public class ParticleTests : EngineTest
{
    private static readonly Sprite Dot = new("dot", new TexturePage("dot", 8, 8, () => []))
    {
        Size = new Vector2(10),
        Anchor = new Vector2(5),
        Content = new Rect(0, 0, 10, 10),
    };

    [Fact]
    public void ABurstIsBornAtOnceAndGoneWithinTheDuration()
    {
        var system = Add(new Particles { Burst = 5, Life = new Spread(0.5f, 1) });
        var sparks = new Particles { Sprites = [Dot], Rate = 10, Round = 1, Delay = 0.5f, Life = 1 };
        new SceneObject("Sparks", system.Object).Add(sparks);
        Step();
        // The duration covers the child too: 0.5 s of delay, 1 s of giving off and 1 s of life
        // make 2.5.
        Assert.Equal((5, 0, 2.5f), (system.Count, sparks.Count, system.Duration));
        Step(60);
        // 61 steps are about 1.02 s, so the child has been at work for some 0.52 s at 10 a second.
        // The 90 steps that follow pass 2.5 s.
        Assert.InRange(sparks.Count, 4, 6);
        Step(90);
        Assert.Equal((0, 0, false), (system.Count, sparks.Count, sparks.IsEmitting));
    }

    [Fact]
    public void ChildrenAreStoppedClearedAndPlayedAlong()
    {
        var system = Add(new Particles { Loop = true, Rate = 60, Life = 10 });
        var child = new Particles { Sprites = [Dot], Loop = true, Rate = 60, Life = 10, Waits = true };
        new SceneObject("Child", system.Object).Add(child);
        Step(30);
        Assert.Equal((30, 0), (system.Count, child.Count));
        // Starts the waiting child while the parent, already playing, keeps its 30 particles and
        // goes on.
        system.Play();
        Step(30);
        system.Stop();
        Step(30);
        Assert.Equal((60, 30), (system.Count, child.Count));
        system.Pause();
        // Twenty seconds are twice a particle's life, so the counts stay only if pausing halts
        // ageing too.
        Step(60 * 20);
        Assert.Equal((60, 30), (system.Count, child.Count));
        system.Clear();
        Assert.Equal((0, 0), (system.Count, child.Count));
        system.Stop();
        system.Play();
        Step(30);
        Assert.Equal((30, 30), (system.Count, child.Count));
    }

    [Theory]
    [InlineData(ParticleSpace.Local, 3)]
    [InlineData(ParticleSpace.World, 1)]
    public void ParticlesGoWithTheirSystemOrStayBehind(ParticleSpace space, float expected)
    {
        var system = Add(new Particles { Burst = 1, Space = space, Life = 10 });
        system.Object.LocalPosition = new Vector3(1, 0, 0);
        system.Object.LocalScale = new Vector3(2);
        system.Play();
        // The particle must be born while the system stands at 1. Moved to 3, it is found at 3 in
        // local space and still at 1 in world space.
        Step();
        system.Object.LocalPosition = new Vector3(3, 0, 0);
        Assert.Equal(expected, Place(system).X, 3);
    }

    [Fact]
    public void ParticlesCanGoWithAnotherObject()
    {
        var ship = new SceneObject("Ship");
        var system = Add(new Particles { Burst = 1, Space = ParticleSpace.World, Life = 10 });
        system.MoveWith(ship);
        system.Play();
        Step();
        // Both objects move after the birth, but only the ship's way may show in the particle.
        ship.LocalPosition = new Vector3(5, 1, 0);
        system.Object.LocalPosition = new Vector3(9, 9, 0);
        Assert.Equal(new Vector2(5, 1), Place(system));
    }

    [Fact]
    public void EverythingGrowsWithTheObject()
    {
        var system = Add(new Particles { Burst = 1, Speed = 100, Direction = new Spread(0, 0), Wide = 50, Life = 10 });
        system.Object.LocalScale = new Vector3(100);
        Step(10, 0.1f);
        var area = Host.Drawing.Items.Single().Area;
        // A hundred sprite units are one world unit. At scale 100 a speed of 100 for one second
        // therefore covers 100 world units, and a width of 50 stays 50.
        Assert.Equal((100, 50), (MathF.Round(area.Center.X), MathF.Round(area.Width)));
    }

    [Fact]
    public void ADenseFieldStaysSoWhenItsRectangleGrows()
    {
        var system = Add(new Particles { Density = 50, Shape = EmitterShape.Box, Loop = true, Life = 1 });
        system.Object.AddRect().SizeDelta = new Vector2(1000);
        Step(120);
        // Density counts particles per 1000 by 1000 units, here about 50, and three times the
        // width gives about 150. Two seconds are two lives, enough for the number to settle.
        Assert.InRange(system.Count, 48, 51);
        system.Object.Rect!.SizeDelta = new Vector2(3000, 1000);
        Step(120);
        Assert.InRange(system.Count, 147, 151);
    }

    [Fact]
    public void OutOfViewItCatchesUpWhenItIsSeenAgain()
    {
        new SceneObject("Camera").Add<Camera>();
        Step();
        var system = Add(new Particles { Loop = true, Rate = 10, Life = 1 });
        system.Object.LocalPosition = new Vector3(500, 0, 0);
        Step(300);
        // Out of the camera's view nothing is simulated. Back in view, one step must bring the
        // number it would have had, 10 a second times 1 s of life.
        Assert.Equal(0, system.Count);
        system.Object.LocalPosition = Vector3.Zero;
        Step();
        Assert.InRange(system.Count, 9, 11);
    }

    [Fact]
    public void AThousandParticlesAllocateNothing()
    {
        var system = Add(
            new Particles { Loop = true, Rate = 1000, Life = 1, Speed = new Spread(50, 90), Gravity = 100, Sway = 5 });
        // More than three lives pass first, so that buffers have grown to their full size before
        // the measuring begins.
        Step(200);
        var before = GC.GetAllocatedBytesForCurrentThread();
        Step(60);
        Assert.Equal((0, true), (GC.GetAllocatedBytesForCurrentThread() - before, system.Count > 900));
    }

    private static Particles Add(Particles system)
    {
        system.Sprites = [Dot];
        new SceneObject("Effect").Add(system);
        return system;
    }

    private static Vector2 Place(Particles system)
    {
        // Build gives points in the object's own space, so they are taken to the world before they
        // are compared.
        var geometry = new Geometry();
        system.Build(geometry);
        var local = geometry.Bounds.Center;
        var world = system.Object.LocalToWorld(new Vector3(local, 0));
        return new Vector2(world.X, world.Y);
    }
}
