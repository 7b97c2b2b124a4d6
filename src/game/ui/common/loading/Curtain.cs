using OrvoFramework.Game;

namespace OrvoGame.UI;

/// <summary>What hides the game while it changes: its first picture, and the mist between two places.</summary>
public static class Curtain
{
    /// <summary>Until the last of it has faded nothing begins that the player should see.</summary>
    public static bool IsSeen => UIManager.FindUI<ReadyUI>() is not null || UIManager.FindUI<LoaderUI>() is not null;
}
