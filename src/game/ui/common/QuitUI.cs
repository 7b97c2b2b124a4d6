/*
 * Asks whether to leave the game. The first button closes the dialog and, after QuitDelay, saves
 * and sends the app to the background; the other two go back.
 */
using GameSDK;
using OrvoFramework.Game;
using OrvoGame.Player;

namespace OrvoGame.UI;

/// <summary>The question of the back key in the camp.</summary>
public sealed class QuitUI() : DialogUI(UIDepthMode.Top, 30)
{
    /// <summary>Lets the dialog shrink away first.</summary>
    private const float QuitDelay = 0.4f;

    protected override bool IsQuestion => true;

    protected override void OnOpen(object?[] paramsList)
    {
        this.AddButton("Dialog/Button/Button1", OnQuitClick);
        this.AddButton("Dialog/Button/Button2", OnBack);
        this.AddButton("Dialog/CloseButton", OnBack);
    }

    private static void QuitGame()
    {
        // Saved before the app leaves the screen, since the system may end a background process.
        PlayerManager.ArchiveSys.SaveArchive();
        AndroidNative.Quit.MoveTaskToBack();
    }

    private void OnQuitClick()
    {
        UIQueueHelper.Close(this);
        Tween.After(QuitDelay, QuitGame);
    }
}
