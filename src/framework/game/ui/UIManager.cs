using OrvoFramework.Core.Log;
using OrvoFramework.Helper;

namespace OrvoFramework.Game;

/// <summary>Opens, orders, ticks and closes the windows. A closing one counts until its animation has ended.</summary>
public static class UIManager
{
    /// <summary>Of the windows that hang in the world; they take no part in the order of the others.</summary>
    public const int WorldOrder = 5;

    private const int OrderStep = 100;

    /// <summary>Steps above its slot from where a window shares the order of the one before it.</summary>
    private const int MaxClimb = 8;

    private static readonly List<BaseUI> UIList = [];
    private static readonly List<BaseUI> TickList = [];
    private static readonly Dictionary<string, SceneObject> CacheList = [];

    public static bool Startup()
    {
        UIList.Clear();
        CacheList.Clear();
        SetInputSystem(true);
        return true;
    }

    /// <summary>Takes along what is still animating or kept for later.</summary>
    public static void Shutdown()
    {
        CloseAllUI();
        foreach (var mode in Enum.GetValues<UIDepthMode>())
            UIHelper.RemoveAllChildren(FindCanvas(mode), false);
        CacheList.Clear();
    }

    /// <summary>
    /// A window opened meanwhile has its first tick in the next frame. One that fails stops no other, nor the game.
    /// </summary>
    public static void Tick(float deltaTime)
    {
        TickList.Clear();
        TickList.AddRange(UIList);
        foreach (var ui in TickList)
            if (!CloseIfGone(ui))
                Guard.Run((ui, deltaTime), static item => item.ui.Tick(item.deltaTime));
    }

    /// <summary>When one is open and the class allows no more, that one is the answer, unchanged.</summary>
    public static T? OpenUI<T>(params object?[] paramsList)
        where T : BaseUI => (T?)OpenUI(typeof(T), paramsList);

    public static BaseUI? OpenUI(Type t, params object?[] paramsList)
    {
        if (!OrvoConfigure.UIDescList.TryGetValue(t, out var desc))
        {
            OLogger.OError($"Can't find UI Desc : {t.Name}");
            return null;
        }
        return FindOpen(t, desc) ?? CreateUI((BaseUI)Activator.CreateInstance(t)!, desc, paramsList);
    }

    /// <summary>By another description than the registered one, or by one for a class that has none.</summary>
    public static T? OpenUI<T>(UIDescriptor desc, object?[] paramsList)
        where T : BaseUI, new() => (T?)(FindOpen(typeof(T), desc) ?? CreateUI(new T(), desc, paramsList));

    /// <param name="script">Dropped when one is open and no more may be.</param>
    public static T? OpenUI<T>(T script, UIDescriptor desc, object?[] paramsList)
        where T : BaseUI => (T?)(FindOpen(script.GetType(), desc) ?? CreateUI(script, desc, paramsList));

    public static void ShowUI<T>()
        where T : BaseUI => FindUI<T>()?.Show();

    public static void CloseUI<T>()
        where T : BaseUI => CloseUI(FindUI<T>());

    public static void CloseUI(BaseUI? ui)
    {
        if (ui is null || ui.IsClosed)
            return;
        ui.Close(() =>
        {
            UIList.Remove(ui);
            if (ui.Cached && ui.UITransform.Exists() && CacheList.TryAdd(ui.Path, ui.UITransform))
                ui.UITransform.SetActive(false);
            else
                AssetManager.DeleteAsset(ui.UITransform);
        });
    }

    public static void CloseAllUI<T>()
        where T : BaseUI => FindAllUI<T>().ForEach(CloseUI);

    public static void CloseAllUI()
    {
        foreach (var ui in UIList.ToArray())
            CloseUI(ui);
        UIList.Clear();
    }

    /// <summary>Throws away the layouts kept for later.</summary>
    public static void DeleteUnusedUI()
    {
        foreach (var root in CacheList.Values)
            AssetManager.DeleteAsset(root);
        CacheList.Clear();
    }

    /// <summary>The first of the class; a closing one only when no other is there.</summary>
    public static T? FindUI<T>()
        where T : BaseUI => (T?)FindUI(typeof(T));

    /// <summary>In the order in which they were opened, closing ones too.</summary>
    public static List<T> FindAllUI<T>()
        where T : BaseUI => [.. UIList.Where(static ui => ui.GetType() == typeof(T)).Cast<T>()];

    public static bool IsOpened<T>()
        where T : BaseUI => FindUI<T>() is { IsClosed: false };

    public static bool IsClosed<T>()
        where T : BaseUI => !IsOpened<T>();

    /// <summary>The window on the screen that a widget is part of; none for what hangs on the map.</summary>
    public static BaseUI? FindOwner(SceneObject? widget)
    {
        if (widget is not null)
            foreach (var ui in UIList)
                if (!ui.IsInWorld && (widget == ui.UITransform || widget.IsBelow(ui.UITransform)))
                    return ui;
        return null;
    }

    /// <summary>What the back key closes.</summary>
    public static BaseUI? FindNotPermanentUi() =>
        UIList.FindLast(static ui => !ui.IsPermanent && !ui.IsInWorld && !ui.IsClosed);

    /// <summary>While it is off, no press reaches a window or anything else.</summary>
    public static void SetInputSystem(bool isActive) => Host.Input.IsEnabled = isActive;

    /// <summary>A window in the world goes with what it hangs on.</summary>
    private static bool CloseIfGone(BaseUI ui)
    {
        if (!ui.IsInWorld || ui.UITransform.Exists())
            return false;
        CloseUI(ui);
        return true;
    }

    private static BaseUI? FindOpen(Type t, UIDescriptor desc) =>
        !desc.OpenMore && FindUI(t) is { IsClosed: false } open && !CloseIfGone(open) ? open : null;

    private static BaseUI? FindUI(Type t)
    {
        BaseUI? closing = null;
        foreach (var ui in UIList)
        {
            if (ui.GetType() != t)
                continue;
            if (!ui.IsClosed)
                return ui;
            closing ??= ui;
        }
        return closing;
    }

    private static SceneObject? FindCanvas(UIDepthMode mode) => Host.Scene.FindActive(mode switch
    {
        UIDepthMode.Top => OrvoConfigure.CanvasTopName,
        UIDepthMode.Normal => OrvoConfigure.CanvasNormalName,
        _ => OrvoConfigure.CanvasBottomName,
    });

    private static BaseUI? CreateUI(BaseUI ui, UIDescriptor desc, object?[] paramsList)
    {
        SceneObject? root = null;
        if (desc.OpenMore || !CacheList.Remove(desc.Uri, out root))
            root = AssetManager.CreateTemplateSync(desc.Uri);
        if (root is null)
        {
            OLogger.OError($"Can't Create UI : {desc.Uri}");
            return null;
        }
        var count = UIList.Count(other => SharesOrder(ui, other));
        root.SetParent(FindCanvas(ui.DepthMode));
        ui.Create(root, desc);
        ui.UICanvas.SortingOrder = ui.IsInWorld ? WorldOrder : GetSortingOrder(ui, count);
        UIList.Add(ui);
        try
        {
            ui.Open(paramsList);
            return ui;
        }
        catch (Exception exception)
        {
            OLogger.OException(exception);
            if (ui.IsClosed)
                return null;
            // Half a window would fail again in each frame, and the game with it.
            UIList.Remove(ui);
            ui.Abandon();
            AssetManager.DeleteAsset(root);
            return null;
        }
    }

    private static bool SharesOrder(BaseUI ui, BaseUI other) => other.DepthMode == ui.DepthMode && !other.IsInWorld;

    /// <summary>
    /// Below every open window of a higher slot and above the others, though some closed in between. Of two with the
    /// same order the later one is drawn last.
    /// </summary>
    private static int GetSortingOrder(BaseUI ui, int count)
    {
        var slot = (int)ui.DepthMode + ui.DepthIndex * OrderStep;
        var (order, ceiling) = (slot + count * OrderStep, int.MaxValue);
        foreach (var other in UIList)
        {
            if (other.IsClosed || !SharesOrder(ui, other))
                continue;
            var taken = other.UICanvas.SortingOrder;
            if (other.DepthIndex > ui.DepthIndex)
                ceiling = Math.Min(ceiling, taken - OrderStep);
            else if (other.DepthIndex == ui.DepthIndex && taken >= slot + MaxClimb * OrderStep)
                order = Math.Max(order, taken);
            else
                order = Math.Max(order, taken + OrderStep);
        }
        return Math.Min(order, ceiling);
    }
}
