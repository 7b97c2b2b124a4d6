using OrvoFramework.Core.Log;
using OrvoFramework.Helper;

namespace OrvoFramework.Game;

/// <summary>Opens, orders, ticks and closes the windows. A closing one counts until its animation has ended.</summary>
public static class UIManager
{
    private const int OrderStep = 100;

    private static readonly List<BaseUI> UIList = [];
    private static readonly List<BaseUI> TickList = [];
    private static readonly Dictionary<string, SceneObject> CacheList = [];
    private static Dictionary<UIDepthMode, int> _uiDepthCount = [];

    public static bool Startup()
    {
        UIList.Clear();
        CacheList.Clear();
        _uiDepthCount = [];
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

    /// <summary>A window opened meanwhile has its first tick in the next frame.</summary>
    public static void Tick(float deltaTime)
    {
        TickList.Clear();
        TickList.AddRange(UIList);
        foreach (var ui in TickList)
            ui.Tick(deltaTime);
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
        if (!desc.OpenMore && FindUI(t) is { IsClosed: false } open)
            return open;
        return CreateUI((BaseUI)Activator.CreateInstance(t)!, desc, paramsList);
    }

    public static void ShowUI<T>()
        where T : BaseUI => FindUI<T>()?.Show();

    public static void CloseUI<T>()
        where T : BaseUI => CloseUI(FindUI<T>());

    public static void CloseUI(BaseUI? ui)
    {
        if (ui is null || ui.IsClosed)
            return;
        // The animation may outlast this run; the next one has a count of its own.
        var depthCount = _uiDepthCount;
        ui.Close(() =>
        {
            UIList.Remove(ui);
            depthCount[ui.DepthMode]--;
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

    /// <summary>What the back key closes.</summary>
    public static BaseUI? FindNotPermanentUi() => UIList.FindLast(static ui => !ui.IsPermanent && !ui.IsInWorld);

    /// <summary>While it is off, no press reaches a window or anything else.</summary>
    public static void SetInputSystem(bool isActive) => Host.Input.IsEnabled = isActive;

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
        var count = _uiDepthCount.GetValueOrDefault(ui.DepthMode);
        root.SetParent(FindCanvas(ui.DepthMode));
        root.SiblingIndex = ui.DepthIndex + count;
        ui.Create(root, desc);
        ui.UICanvas.SortingOrder = GetSortingOrder(ui, count);
        _uiDepthCount[ui.DepthMode] = count + 1;
        UIList.Add(ui);
        ui.Open(paramsList);
        return ui;
    }

    /// <summary>Above every open window of the same or a lower slot, though others closed in between.</summary>
    private static int GetSortingOrder(BaseUI ui, int count)
    {
        var order = (int)ui.DepthMode + (ui.DepthIndex + count) * OrderStep;
        foreach (var other in UIList)
            if (!other.IsClosed && other.DepthMode == ui.DepthMode && other.DepthIndex <= ui.DepthIndex)
                order = Math.Max(order, other.UICanvas.SortingOrder + OrderStep);
        return order;
    }
}
