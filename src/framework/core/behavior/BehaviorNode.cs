namespace OrvoFramework.Core.BehaviorTree;

/// <summary>
/// Its owner ticks the root only right after <see cref="Evaluate"/> said yes; every node does the same with
/// its children.
/// </summary>
public class BehaviorNode(string name, BehaviorNode? parent, BehaviorPrecondition? condition)
{
    public const int InvalidIndex = -1;
    public const int MaxChildCount = 16;

    private BehaviorNode? _parent = parent;
    private BehaviorPrecondition? _condition = condition;

    public string Name { get; internal set; } = name;

    /// <summary>The terminal node at work below this one.</summary>
    public BehaviorNode? ActiveNode { get; private set; }

    protected List<BehaviorNode> Children { get; } = [];

    public BehaviorNode AddChild(BehaviorNode child)
    {
        if (Children.Count == MaxChildCount)
            throw new InvalidOperationException($"{Name} has {MaxChildCount} children already");
        Children.Add(child);
        return child;
    }

    public BehaviorNode SetParent(BehaviorNode? parent)
    {
        _parent = parent;
        return this;
    }

    public BehaviorPrecondition? SetCondition(BehaviorPrecondition? condition) => _condition = condition;

    public bool Evaluate(BehaviorInputData input) =>
        (_condition is null || _condition.ExternalCondition(input)) && OnEvaluate(input);

    /// <summary>Interrupts the node.</summary>
    public void Transition(BehaviorInputData input) => OnTransition(input);

    public BehaviorRunningState Tick(BehaviorInputData input) => OnTick(input);

    public bool IsValidIndex(int index) => index >= 0 && index < Children.Count;

    /// <summary>Notes the node here and in all ancestors.</summary>
    public void SetActiveNode(BehaviorNode? node)
    {
        for (var at = this; at != null; at = at._parent)
            at.ActiveNode = node;
    }

    protected virtual bool OnEvaluate(BehaviorInputData input) => true;

    protected virtual void OnTransition(BehaviorInputData input)
    {
    }

    protected virtual BehaviorRunningState OnTick(BehaviorInputData input) => BehaviorRunningState.Finish;
}
