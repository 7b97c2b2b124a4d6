/*
 * Builds the node kinds of a behavior tree, linked both ways. Each Create method passes its new
 * node through Add, which enters it in the parent's child list; the node itself keeps the parent
 * so that SetActiveNode can climb to the root. A null parent makes a root. A parent that is full
 * throws from AddChild.
 */
namespace OrvoFramework.Core.BehaviorTree;

/// <summary>Makes nodes and hangs them below their parents.</summary>
public static class BehaviorFactory
{
    public static BehaviorNode CreateBehaviorNode(string name, BehaviorNode? parent, BehaviorPrecondition? condition) =>
        Add(new BehaviorNode(name, parent, condition), parent);

    public static BehaviorPrioritySelectorNode CreatePrioritySelectorNode(
        string name,
        BehaviorNode? parent,
        BehaviorPrecondition? condition) => Add(new BehaviorPrioritySelectorNode(name, parent, condition), parent);

    public static BehaviorNonePrioritySelectorNode CreateNonePrioritySelectorNode(
        string name,
        BehaviorNode? parent,
        BehaviorPrecondition? condition) => Add(new BehaviorNonePrioritySelectorNode(name, parent, condition), parent);

    public static BehaviorSequenceNode CreateSequenceNode(
        string name,
        BehaviorNode? parent,
        BehaviorPrecondition? condition) => Add(new BehaviorSequenceNode(name, parent, condition), parent);

    /// <summary>
    /// Add returns the node's own type, so SetMode can follow and return the same node.
    /// </summary>
    public static BehaviorParallelNode CreateParallelNode(
        string name,
        BehaviorNode? parent,
        BehaviorPrecondition? condition,
        BehaviorParallelMode mode) => Add(new BehaviorParallelNode(name, parent, condition), parent).SetMode(mode);

    /// <summary>
    /// Passes no loop count, so the loop is endless: it ends with its child's error or an
    /// interruption.
    /// </summary>
    public static BehaviorLoopNode CreateLoopNode(string name, BehaviorNode? parent, BehaviorPrecondition? condition) =>
        Add(new BehaviorLoopNode(name, parent, condition), parent);

    public static T CreateTerminalNode<T>(string name, BehaviorNode? parent, BehaviorPrecondition? condition)
        where T : BehaviorTerminalNode, new()
    {
        // The new() constraint allows no constructor arguments, so name, parent and condition are
        // set afterwards. Without SetParent the parent would tick the node but never learn of it
        // as ActiveNode.
        var node = Add(new T { Name = name }, parent);
        node.SetParent(parent);
        node.SetCondition(condition);
        return node;
    }

    private static T Add<T>(T node, BehaviorNode? parent)
        where T : BehaviorNode
    {
        parent?.AddChild(node);
        return node;
    }
}
