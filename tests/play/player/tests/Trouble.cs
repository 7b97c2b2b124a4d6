namespace Tolvan.Play.Tests;

/// <summary>What can happen to a request on its way.</summary>
public enum Trouble
{
    None,

    /// <summary>The server acts on it, but half of the answer is lost with the connection.</summary>
    Cut,

    /// <summary>No answer ever comes.</summary>
    Stall,

    /// <summary>An error page comes.</summary>
    Nonsense,
}
