using OrvoFramework.Core.Event;
using OrvoFramework.Core.Log;
using OrvoFramework.Game;
using OrvoGame.UI;
using OrvoGame.UI.IAP;
using OrvoGame.UI.Level;
using OrvoGame.World;

namespace OrvoGame.Player;

/// <summary>
/// Says when the loaded world stands still (<see cref="GameWorld.IsPause"/>): behind dialogs and full screens, and
/// while the guide or a level wants it. While the program is minimised, nothing runs or sounds
/// (<see cref="Host.SetPaused"/>).
/// </summary>
public sealed class PauseSystem : IDisposable
{
    private static readonly Type[] IncludeUITypes =
    [
        typeof(ReadyUI),
        typeof(CommonLevelRewardUI),
        typeof(GuideLevelRewardUI),
    ];

    private static readonly Type[] ExcludeDialogTypes = [typeof(BundleUI)];

    /// <summary>By type, since a window that gives up while opening is heard closing only.</summary>
    private readonly List<Type> _openWindows = [];
    private readonly Subscriptions _events = new();
    private bool _forcePause;

    public PauseSystem()
    {
        _events.On<OpenUIEvent>(OnOpenUI);
        _events.On<CloseUIEvent>(OnCloseUI);
    }

    public void Dispose() => _events.Dispose();

    public void PauseWorld(bool pause)
    {
        _forcePause = pause;
        if (pause)
            SetWorldPaused(true);
        else
            ResumeIfFree();
    }

    /// <summary>From now until the window closes.</summary>
    public void PauseFor(BaseUI window)
    {
        _openWindows.Add(window.GetType());
        SetWorldPaused(true);
    }

    private static bool PausesWorld(Type type) => type.IsSubclassOf(typeof(PageUI)) || IncludeUITypes.Contains(type)
        || (type.IsSubclassOf(typeof(DialogUI)) && !ExcludeDialogTypes.Contains(type));

    private static void SetWorldPaused(bool value)
    {
        if (WorldManager.GetWorld() is not { } world || world.IsPause() == value)
            return;
        world.Pause(value);
        OLogger.OWarning("============== World Pause: {0} =============", value);
    }

    private void OnOpenUI(OpenUIEvent evt)
    {
        if (!PausesWorld(evt.UIType))
            return;
        _openWindows.Add(evt.UIType);
        SetWorldPaused(true);
    }

    private void OnCloseUI(CloseUIEvent evt)
    {
        if (_openWindows.Remove(evt.UIType))
            ResumeIfFree();
    }

    private void ResumeIfFree()
    {
        if (!_forcePause && _openWindows.Count == 0)
            SetWorldPaused(false);
    }
}
