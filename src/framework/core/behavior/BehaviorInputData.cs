namespace OrvoFramework.Core.BehaviorTree;

/// <summary>What the owner of a tree hands to its nodes; the library reads none of it.</summary>
public sealed class BehaviorInputData
{
    public bool Enabled { get; set; }

    public float DeltaTime { get; set; }

    /// <summary>Seconds until the owner's next step.</summary>
    public float TickTime { get; set; }

    /// <summary>The root of the tree.</summary>
    public BehaviorNode? Node { get; set; }

    public object? Params { get; set; }
}
