namespace OrvoFramework;

/// <summary>Calls up into the game, which sets them before it starts the framework. Empty ones do nothing.</summary>
public static class OrvoHooks
{
    /// <summary>Hears of failures that the game survives but its makers should know.</summary>
    public static Action<Exception>? CrashReport { get; set; }

    /// <summary>Makes the overlay that development builds carry on the host object.</summary>
    public static Func<Component>? DebugOverlay { get; set; }

    /// <summary>Whether a path below the data folder is the player's own: no patch may write there.</summary>
    public static Func<string, bool>? IsPlayersFile { get; set; }

    /// <summary>The player is back, and everybody has heard the event.</summary>
    public static Action? Foreground { get; set; }
}
