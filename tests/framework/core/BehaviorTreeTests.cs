/*
 * Checks in which order behaviour tree nodes enter, run and leave their children. The leaves note
 * their calls in a list that travels in the input's Params, and Step turns one evaluation and tick
 * into a line of text. There "+a" means entered, "a" executed, "-a:Finish" left with that state,
 * and the last word is the root's own result; "no" means that the root refused to run.
 */
using OrvoFramework.Core.BehaviorTree;

namespace OrvoFramework.Tests.Core;

public sealed class BehaviorTreeTests
{
    private readonly BehaviorInputData _input = new() { Params = new List<string>() };

    private List<string> Calls => (List<string>)_input.Params!;

    [Fact]
    public void AnEarlierChildInterruptsTheRunningOne()
    {
        var root = BehaviorFactory.CreatePrioritySelectorNode("root", null, null);
        var mayFlee = new Switch();
        Add(root, "flee", mayFlee);
        var walk = Add(root, "walk");
        Assert.Equal("+walk walk Running", Step(root));
        Assert.Same(walk, root.ActiveNode);
        mayFlee.IsOn = true;
        // The running child is left, with Error, before the new one is entered.
        Assert.Equal("-walk:Error +flee flee Running", Step(root));
    }

    [Fact]
    public void WithoutPriorityTheRunningChildStays()
    {
        var root = BehaviorFactory.CreateNonePrioritySelectorNode("root", null, null);
        var mayFlee = new Switch();
        var mayWalk = new Switch { IsOn = true };
        Add(root, "flee", mayFlee);
        Add(root, "walk", mayWalk);
        Step(root);
        mayFlee.IsOn = true;
        // The earlier child may run now, but this selector keeps the running one until its own
        // condition fails.
        Assert.Equal("walk Running", Step(root));
        mayWalk.IsOn = false;
        Assert.Equal("-walk:Error +flee flee Running", Step(root));
        mayFlee.IsOn = false;
        Assert.Equal("no", Step(root));
    }

    [Fact]
    public void ASequenceGoesOnInTheNextTickAndStartsOverAfterAnError()
    {
        var root = BehaviorFactory.CreateSequenceNode("root", null, null);
        Add(root, "a").Result = BehaviorRunningState.Finish;
        var last = Add(root, "b");
        last.Result = BehaviorRunningState.Finish;
        // One child per tick: "a" has finished, yet "b" is entered only in the next tick, so the
        // sequence still reports Running.
        Assert.Equal("+a a -a:Finish Running", Step(root));
        Assert.Equal("+b b -b:Finish Finish", Step(root));
        last.Result = BehaviorRunningState.Error;
        // Runs "a" again, as the finished sequence has started over; the error of "b" shows in the
        // tick after.
        Step(root);
        Assert.Equal("+b b -b:Error Error", Step(root));
        Assert.Equal("+a a -a:Finish Running", Step(root));
    }

    [Theory]
    [InlineData(BehaviorParallelMode.Or, "+a a -a:Finish Finish", "+a a -a:Finish Finish")]
    [InlineData(BehaviorParallelMode.And, "+a a -a:Finish +b b Running", "b -b:Error Finish")]
    public void AParallelNodeWaitsForOneChildOrForAll(BehaviorParallelMode mode, string first, string second)
    {
        var root = BehaviorFactory.CreateParallelNode("root", null, null, mode);
        Add(root, "a").Result = BehaviorRunningState.Finish;
        var other = Add(root, "b");
        Assert.Equal(first, Step(root));
        other.Result = BehaviorRunningState.Error;
        // With Or the first child's end finishes the node, so "b" never runs and the next tick
        // begins anew. With And the finished "a" is not run again, and the Error of "b" counts as
        // an end, so the node still reports Finish.
        Assert.Equal(second, Step(root));
    }

    [Fact]
    public void ALoopCountsItsRoundsUntilItIsInterrupted()
    {
        var root = new BehaviorLoopNode("root", null, null, 2);
        Add(root, "a").Result = BehaviorRunningState.Finish;
        Assert.Equal("+a a -a:Finish Running", Step(root));
        Assert.Equal("+a a -a:Finish Finish", Step(root));
        // Both rounds are used up, so Evaluate refuses until Transition sets the count back.
        Assert.Equal("no", Step(root));
        root.Transition(_input);
        Assert.Equal("+a a -a:Finish Running", Step(root));
    }

    [Theory]
    [InlineData(false, false, false, false, false)]
    [InlineData(false, true, false, true, true)]
    [InlineData(true, false, false, true, true)]
    [InlineData(true, true, true, true, false)]
    public void ConditionsCombine(bool left, bool right, bool and, bool or, bool xor)
    {
        var a = new Switch { IsOn = left };
        var b = new Switch { IsOn = right };
        Assert.Equal(and, new BehaviorPreconditionAnd(a, b).ExternalCondition(_input));
        Assert.Equal(or, new BehaviorPreconditionOr(a, b).ExternalCondition(_input));
        Assert.Equal(xor, new BehaviorPreconditionXor(a, b).ExternalCondition(_input));
        Assert.Equal(!left, new BehaviorPreconditionNot(a).ExternalCondition(_input));
    }

    private static Work Add(BehaviorNode parent, string name, BehaviorPrecondition? condition = null) =>
        BehaviorFactory.CreateTerminalNode<Work>(name, parent, condition);

    private string Step(BehaviorNode root)
    {
        // Cleared before Evaluate, so calls made while evaluating would show in the line too.
        Calls.Clear();
        if (!root.Evaluate(_input))
            return "no";
        Calls.Add($"{root.Tick(_input)}");
        return string.Join(' ', Calls);
    }

    private sealed class Switch : BehaviorPrecondition
    {
        public bool IsOn { get; set; }

        public override bool ExternalCondition(BehaviorInputData input) => IsOn;
    }

    private sealed class Work : BehaviorTerminalNode
    {
        /// <summary>
        /// Left unset it is the enum's zero value, with which the node stays active, as the
        /// "Running" lines above show.
        /// </summary>
        public BehaviorRunningState Result { get; set; }

        protected override void OnEnter(BehaviorInputData input) => Note(input, $"+{Name}");

        protected override BehaviorRunningState OnExecute(BehaviorInputData input)
        {
            Note(input, Name);
            return Result;
        }

        protected override void OnExit(BehaviorInputData input, BehaviorRunningState exitState) =>
            Note(input, $"-{Name}:{exitState}");

        /// <summary>
        /// The factory creates the nodes from their type, so they get no reference to the test and
        /// reach its list through the input.
        /// </summary>
        private static void Note(BehaviorInputData input, string call) => ((List<string>)input.Params!).Add(call);
    }
}
