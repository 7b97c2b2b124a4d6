namespace Tolvan.Engine;

/// <summary>What happens at the edges of a scroll view's content.</summary>
public enum ScrollMovement
{
    /// <summary>It can be pulled beyond them and springs back.</summary>
    Elastic,

    /// <summary>It stops there.</summary>
    Clamped,
}
