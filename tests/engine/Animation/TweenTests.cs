/*
 * Runs tweens on one object with steps of chosen length and checks values, callbacks and endings.
 * A chain's parts run one after another, while separate tweens on the object run side by side.
 */
using System.Numerics;

namespace Tolvan.Engine.Tests;

public class TweenTests : EngineTest
{
    private readonly SceneObject _item;

    public TweenTests() => _item = new SceneObject("item");

    [Fact]
    public void StepsFollowEachOtherWithoutLosingTime()
    {
        var done = 0;
        var tween = Tween.On(_item).Scale(3, 0.1f, Ease.Linear).Wait(0.05f)
            .Move(new Vector3(1, 0, 0), 0.1f, Ease.Linear).Call(() => done++);
        Step(1, 0.05f);
        Assert.Equal(2, _item.LocalScale.X, 3);
        // This step ends the scaling at 0.1 s, spans the wait to 0.15 s and leaves 0.05 s for the
        // move, which is half done at 0.2 s.
        Step(1, 0.15f);
        Assert.Equal(3, _item.LocalScale.X);
        Assert.Equal(0.5f, _item.LocalPosition.X, 3);
        Step(1, 0.05f);
        Assert.Equal((1f, 1, true), (_item.LocalPosition.X, done, tween.IsOver));
    }

    [Fact]
    public void StoppingLeavesThingsWhereTheyAreAndCallsNobody()
    {
        var done = false;
        Tween.On(_item).Scale(3, 0.1f, Ease.Linear).Call(() => done = true);
        Step(1, 0.05f);
        Tween.StopAll(_item);
        Step(3, 0.05f);
        Assert.Equal((2, false), (_item.LocalScale.X, done));
    }

    [Fact]
    public void AFailingValueEndsItsTweenAndNoOther()
    {
        var calls = 0;
        // The count grows with each call of the setter, so 1 proves that it was not tried again
        // after it threw.
        var broken = Tween.On(_item).Value(() => 0, _ => throw new InvalidOperationException($"{++calls}"), 1, 0.1f);
        Tween.On(_item).Move(Vector3.One, 0.1f);
        Step(3, 0.1f);
        Assert.Equal((true, 1, Vector3.One), (broken.IsOver, calls, _item.LocalPosition));
    }

    [Fact]
    public void AnglesTurnTheShorterWayAndFadesReachGroups()
    {
        _item.LocalAngle = 350;
        var group = _item.Add<CanvasGroup>();
        Tween.On(_item).To(Channel.Angle, new Vector4(10, 0, 0, 0), 1, Ease.Linear);
        Tween.On(_item).Fade(0, 1, Ease.Linear);
        Step(1, 0.5f);
        // From 350 to 10 the shorter way is 20 degrees forward, so halfway is 360 and not 180.
        Assert.Equal(360, _item.LocalAngle, 3);
        Assert.Equal(0.5f, group.Alpha, 3);
    }
}
