using OrvoFramework.Game;
using OrvoGame.Guide;
using OrvoGame.UI.Guide;
using OrvoGame.World;

namespace OrvoGame.UI;

/// <summary>Opens dialogs one at a time, in the order in which they were asked for.</summary>
public static class UIQueueHelper
{
    private static readonly List<(Type Type, object?[] Params)> Waiting = [];
    private static readonly Queue<Action> Unasked = [];
    private static BaseUI? _currentUI;

    /// <summary>
    /// The player has nothing but a calm map in view and nothing under the finger, and the evening at the journey's
    /// end is over: the time for dialogs that come unasked.
    /// </summary>
    public static bool IsPlayerFree => UIManager.FindNotPermanentUi() is null && !Curtain.IsSeen
        && !Host.Input.IsAnyDown && !UIManager.IsOpened<GuideNewNpcShowUI>()
        && !GuideManager.IsScreenTaken() && !GuideManager.IsUnderWay(Lesson.GreatLantern)
        && WorldManager.GetWorld() is not { IsCalm: false };

    /// <summary>By a curtain that will lift. What loading has to ask is asked in front of the first picture.</summary>
    private static bool IsCovered => Curtain.IsSeen && UIManager.IsClosed<LoaderUI>();

    /// <summary>The wish is dropped while a window of the class is to be seen.</summary>
    public static void Enqueue<T>(params object?[] paramsList)
        where T : BaseUI
    {
        if (UIManager.FindUI<T>() is not null)
            return;
        Waiting.Add((typeof(T), paramsList));
        Advance();
    }

    /// <summary>Waits until <see cref="IsPlayerFree"/>.</summary>
    public static void EnqueueUnasked<T>(params object?[] paramsList)
        where T : BaseUI => Unasked.Enqueue(() => Enqueue<T>(paramsList));

    /// <summary>The next one opens at once. Closing an unqueued window drops a wish for its class.</summary>
    public static void Close(BaseUI? ui)
    {
        if (ui is null)
            return;
        var isCurrent = ui == _currentUI;
        UIManager.CloseUI(ui);
        if (isCurrent)
            Advance();
        else if (Waiting.FindIndex(wish => wish.Type == ui.GetType()) is >= 0 and var index)
            Waiting.RemoveAt(index);
    }

    public static void Close<T>()
        where T : BaseUI => Close(UIManager.FindUI<T>());

    /// <summary>Goes on after a window that was closed past the queue.</summary>
    public static void Tick()
    {
        if (Unasked.Count > 0 && IsPlayerFree)
            Unasked.Dequeue()();
        Advance();
    }

    /// <summary>Closes nothing.</summary>
    public static void Clear()
    {
        Waiting.Clear();
        Unasked.Clear();
        _currentUI = null;
    }

    private static void Advance()
    {
        if (_currentUI is { IsClosed: true })
            _currentUI = null;
        if (_currentUI is not null || Waiting.Count == 0 || IsCovered)
            return;
        var (type, paramsList) = Waiting[0];
        Waiting.RemoveAt(0);
        _currentUI = UIManager.OpenUI(type, paramsList);
    }
}
