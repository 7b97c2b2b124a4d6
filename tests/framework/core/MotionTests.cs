/*
 * Drives motions on a scene object with hand-fed ticks and checks positions, callbacks and the
 * moment each motion ends. ExecuteMotion starts a motion at once, and MotionManager.Tick then
 * moves it on. Containers chain motions in sequence or run them in parallel, and Flush gives the
 * motion to execute. Much here depends on the number of ticks and not only on the time they add up
 * to.
 */
using OrvoFramework.Core.BezierCurve;
using OrvoFramework.Core.Motion;

namespace OrvoFramework.Tests.Core;

public sealed class MotionTests : FrameworkTest
{
    private static readonly IBezierCurve Curve =
        BezierCurveFactory.CreateBezierCurve(Vector2.Zero, new Vector2(4, 2), BezierCurveModulateMode.None);

    private readonly SceneObject _item;
    private string _calls = "";

    public MotionTests()
    {
        _item = new SceneObject("item") { LocalPosition = new Vector3(2, 3, 5) };
        MotionManager.Startup();
    }

    /// <summary>
    /// The item starts at (2, 3, 5). The first flag of Move makes the vector an offset, giving (3,
    /// 3, 5) in the second row; the second flag makes it a world position, so 14 under a parent at
    /// 10 ends at local 4. The curve and SetPosition have two dimensions and leave z at 0.
    /// </summary>
    public static TheoryData<MotionContainer, Vector3> Moves => new()
    {
        { MotionHelper.Sequence().Move(1, new Vector3(4, 3, 1), false), new Vector3(4, 3, 1) },
        { MotionHelper.Sequence().Move(1, new Vector3(1, 0, 0), true), new Vector3(3, 3, 5) },
        { MotionHelper.Sequence().Move(1, new Vector3(14, 0, 0), false, true), new Vector3(4, 0, 0) },
        { MotionHelper.Sequence().BezierMove(1, Curve), new Vector3(4, 2, 0) },
        { MotionHelper.Sequence().SetPosition(new Vector2(7, 8)), new Vector3(7, 8, 0) },
    };

    [Theory]
    [MemberData(nameof(Moves))]
    public void MovesEndExactly(MotionContainer moves, Vector3 end)
    {
        _item.SetParent(new SceneObject("parent") { LocalPosition = new Vector3(10, 0, 0) });
        MotionManager.ExecuteMotion(_item, moves.Flush());
        // Together 1.4 seconds for moves of 1 second, so a move that overshoots its end would
        // show.
        Tick(0.7f, 0.7f);
        Assert.Equal(end, _item.LocalPosition);
    }

    [Fact]
    public void AMoveTakesEvenStepsAndItsLastOneEndsIt()
    {
        var move = MotionManager.ExecuteMotion(_item, new MoveMotion(1, new Vector3(6, 3, 5), false, false))!;
        var places = new List<(float, bool)>();
        for (var i = 0; i < 4; i++)
        {
            Tick(0.25f);
            places.Add((_item.LocalPosition.X, move.IsEnd));
        }
        Assert.Equal([(3, false), (4, false), (5, false), (6, true)], places);
    }

    [Fact]
    public void ASequenceEntersItsNextStepOneTickLate()
    {
        var sequence = MotionHelper.Sequence()
            .Callback(Call, "a").Wait(0).Callback(Call, "b").Wait(1).Callback(Call, "c")
            .Scale(1, new Vector3(0.5f, 0.5f, 0), true)
            .Flush();
        // Steps that take no time run as soon as they are reached, so a is called inside
        // ExecuteMotion and the sequence then stands at the wait of 0.
        MotionManager.ExecuteMotion(_item, sequence);
        Assert.Equal("a", _calls);
        // This tick only ends the wait; b follows on the next one. Time left over in a tick is not
        // carried into the following step.
        Tick(1);
        Assert.Equal("a", _calls);
        Tick(1);
        Assert.Equal("ab", _calls);
        // The first of these ends the wait of 1, the second calls c and enters the scaling, which
        // has not yet changed anything.
        Tick(1, 1);
        Assert.Equal("abc", _calls);
        Assert.Equal(Vector3.One, _item.LocalScale);
        Tick(1);
        Assert.Equal(new Vector3(1.5f, 1.5f, 1), _item.LocalScale);
        Assert.False(sequence.IsEnd);
        Tick(1);
        Assert.True(sequence.IsEnd);
    }

    [Fact]
    public void AParallelEndsATickAfterItsLastMotion()
    {
        var parallel = MotionHelper.Parallel()
            .Move(0.75f, default, true)
            .BeginSequence().Wait(0.25f).EndSequence().Flush();
        MotionManager.ExecuteMotion(_item, parallel);
        // The move is over after these three ticks, but the parallel notices it only on the
        // fourth.
        Tick(0.25f, 0.25f, 0.25f);
        Assert.False(parallel.IsEnd);
        Tick(0.25f);
        Assert.True(parallel.IsEnd);
    }

    [Fact]
    public void ARepeatedSequenceBeginsEachRoundWhereItStands()
    {
        var steps = MotionHelper.Sequence(true).Move(1, Vector3.UnitX, true).Callback(Call, ".").Flush();
        MotionManager.ExecuteMotion(_item, steps);
        for (var i = 0; i < 9; i++)
            Tick(1);
        // A round takes two ticks, one for the move and one for the callback that also begins the
        // next round. Nine ticks thus hold five moves, from 2 to 7, and four callbacks.
        Assert.Equal((7f, "...."), (_item.LocalPosition.X, _calls));
        MotionManager.Abandon(steps);
        Tick(1, 1);
        Assert.Equal(7, _item.LocalPosition.X);
    }

    /// <summary>
    /// Such a repeated sequence has nothing to wait for, so it stops after one round instead of
    /// looping forever inside a single call.
    /// </summary>
    [Fact]
    public void RoundsWithoutAStepThatTakesTimeEnd()
    {
        Assert.True(MotionHelper.Sequence(true).Flush().IsEnd);
        var calls = MotionHelper.Sequence(true).Callback(Call, "a").Callback(Call, "b").Flush();
        Assert.True(MotionManager.ExecuteMotion(_item, calls)!.IsEnd);
        Assert.Equal("ab", _calls);
    }

    [Fact]
    public void FadesUseTheSpriteOrAGroupOverAllThatHangsOnTheObject()
    {
        var sprite = new SceneObject("sprite").Add<SpriteRenderer>();
        sprite.Color = new Color(0.1f, 0.2f, 0.3f);
        MotionManager.ExecuteMotion(sprite.Object, new FadeMotion(1, 0.2f, 0.8f));
        MotionManager.ExecuteMotion(_item, new FadeMotion(1, 0.2f, 0.8f));
        var group = _item.Get<CanvasGroup>()!;
        // The start value applies at once, before any tick. The item has no sprite and was given a
        // CanvasGroup; the other object fades through its sprite's alpha and gets none.
        Assert.Equal((0.2f, 0.2f), (group.Alpha, sprite.Color.A));
        Tick(0.5f);
        Assert.Equal(0.5f, group.Alpha, 5);
        Tick(0.5f);
        Assert.Equal(0.8f, group.Alpha);
        Assert.Equal(new Color(0.1f, 0.2f, 0.3f, 0.8f), sprite.Color);
        Assert.Null(sprite.Object.Get<CanvasGroup>());
    }

    [Fact]
    public void TurnsGoTheShorterWay()
    {
        _item.LocalAngle = 170;
        MotionManager.ExecuteMotion(_item, new RotateMotion(1, -170));
        Tick(0.5f);
        // From 170 to -170 is 20 degrees across 180, against 340 the other way.
        Assert.Equal(180, _item.LocalAngle, 3);
    }

    [Fact]
    public void MotionsEndWithTheirMaster()
    {
        var end = MotionHelper.Sequence().Destroy().Callback(Call, "gone").Wait(0).Callback(Call, "never").Flush();
        MotionManager.ExecuteMotion(_item, end);
        // The callback right behind Destroy still runs within ExecuteMotion. Once the host has
        // stepped, the object counts as gone and the rest of the sequence is dropped.
        Assert.Equal("gone", _calls);
        Host.Step(0);
        Tick(1, 1, 1);
        Assert.Equal("gone", _calls);
        Assert.Null(MotionManager.ExecuteMotion(_item, new WaitTimeMotion(1)));
        Assert.Null(MotionManager.ExecuteMotion(null, new WaitTimeMotion(1)));
    }

    [Fact]
    public void AbandoningAMasterSparesTheMotionJustStarted()
    {
        MotionManager.ExecuteMotion(_item, MotionHelper.Sequence().Wait(1).Callback(Call, "old").Flush());
        // This tick makes the old sequence a running one. The new one has had no tick when
        // AbandonMotion is called, so it is spared, and HasExecuteMotion does not count it yet.
        Tick(0);
        Assert.True(MotionManager.HasExecuteMotion(_item));
        MotionManager.ExecuteMotion(_item, MotionHelper.Sequence().Wait(1).Callback(Call, "new").Flush());
        MotionManager.AbandonMotion(_item);
        Assert.False(MotionManager.HasExecuteMotion(_item));
        Tick(1, 1);
        Assert.Equal("new", _calls);
    }

    [Fact]
    public void AMotionThatTakesNoTimeMovesAlsoWhileTimeStandsStill()
    {
        MotionManager.ExecuteMotion(_item, new MoveMotion(0, Vector3.Zero, false, false));
        Tick(0);
        Assert.Equal(Vector3.Zero, _item.LocalPosition);
    }

    /// <summary>
    /// Each argument is a tick of its own, so Tick(1, 1) takes a sequence further than Tick(2)
    /// would.
    /// </summary>
    private static void Tick(params float[] times)
    {
        foreach (var time in times)
            MotionManager.Tick(time);
    }

    private void Call(string name) => _calls += name;
}
