using OrvoFramework.Game;
using OrvoGame.Helper;
using OrvoGame.World;

namespace OrvoGame.UI;

/// <summary>Short messages that go by themselves: on the screen one after the other, on the map all at once.</summary>
public static class ToastHelper
{
    /// <summary>Over the other windows on the map.</summary>
    private const int SceneOrder = 15;

    private static readonly Queue<(string Msg, Action? Callback)> ToastList = [];

    public static void Show(string msg) => Show(msg, Color.White, null);

    /// <summary>Waits for the one before it, and for the loading screen to fade.</summary>
    /// <param name="msgColor">Not shown: the layout has the say.</param>
    /// <param name="callback">When the toast closes.</param>
    public static void Show(string msg, Color msgColor, Action? callback = null)
    {
        if (UIManager.IsClosed<ToastUI>() && UIManager.FindUI<LoaderUI>() is null)
            UIManager.OpenUI<ToastUI>(msg, callback);
        else if (!ToastList.TryPeek(out var next) || next.Msg != msg)
            ToastList.Enqueue((msg, callback));
    }

    /// <summary>The next that waits.</summary>
    public static void ShowAtOnce()
    {
        if (ToastList.TryDequeue(out var next))
            UIManager.OpenUI<ToastUI>(next.Msg, next.Callback);
    }

    /// <param name="pos">Canvas units from the middle.</param>
    public static void ShowBig(string msg, Vector2 pos, float duration, Action? callback = null) =>
        UIManager.OpenUI<ToastBigUI>(msg, pos, duration, callback);

    /// <summary>The same words said again take the place of the first.</summary>
    public static void ShowScene(string msg, Vector2 pos) => Say<ToastSceneUI>(msg, pos);

    /// <inheritdoc cref="ShowScene"/>
    public static void ShowStorageScene(string msg, Vector2 pos) => Say<ToastStorageSceneUI>(msg, pos);

    public static void ShowNpcScene(SceneObject? parent, Vector2 pos, string msg, float waitTime = 0) =>
        Open<ToastNpcSceneUI>(parent, pos, msg, waitTime);

    public static void ShowNpcPoints(SceneObject? parent, Vector2 pos, int points) =>
        Open<ToastNpcPointsUI>(parent, pos, $"+{points}", 0);

    /// <summary>Only in the camp.</summary>
    public static void ShowNpcDragonScene(SceneObject? parent, Vector2 pos, string msg, float waitTime = 0)
    {
        if (WorldHelper.IsCampWorld())
            Open<ToastDragonUI>(parent, pos, msg, waitTime);
    }

    public static void Clear()
    {
        ToastList.Clear();
        UIManager.CloseUI<ToastUI>();
        UIManager.CloseAllUI<ToastBigUI>();
        UIManager.CloseAllUI<ToastSceneUI>();
    }

    private static void Say<T>(string msg, Vector2 pos)
        where T : WorldToastUI
    {
        UIManager.CloseUI(UIManager.FindAllUI<T>().Find(toast => toast.Words == msg && !toast.IsClosed));
        Open<T>(WorldManager.GetWorld()?.GetMapLayer(WorldLayerType.Floating), pos, msg, 0);
    }

    private static void Open<T>(SceneObject? parent, Vector2 pos, string msg, float waitTime)
        where T : WorldToastUI
    {
        if (parent.Exists())
            SceneHelper.OpenUI<T>(parent, new Vector3(pos, 0), msg, waitTime)?.UICanvas.SortingOrder = SceneOrder;
    }
}
