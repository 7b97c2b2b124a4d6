using OrvoFramework.Core.Event;
using OrvoFramework.Helper;

namespace OrvoFramework.Game;

/// <summary>A window. Its class names its place among the others and fills in the steps of its life.</summary>
public abstract class BaseUI : WidgetRoot
{
    private readonly Subscriptions _events = new();
    private readonly List<BaseEntity> _parts = [];
    private Canvas? _canvas;

    /// <param name="index">Its slot within the layer. It never covers a window of a higher one.</param>
    protected BaseUI(UIDepthMode mode, int index)
    {
        Name = GetType().Name;
        DepthMode = mode;
        DepthIndex = index;
    }

    public string Name { get; }

    /// <summary>Its layout, as text.</summary>
    public string Path { get; private set; } = "";

    public bool Cached { get; private set; }

    public bool IsPermanent { get; private set; }

    public int DepthIndex { get; }

    public UIDepthMode DepthMode { get; }

    /// <summary>From the beginning of its end: it may still be seen for a while.</summary>
    public bool IsClosed { get; private set; }

    /// <summary>Hangs on something in the world, so the back key leaves it alone.</summary>
    public virtual bool IsInWorld => false;

    /// <summary>Sorts the window by itself and lets it take presses.</summary>
    public Canvas UICanvas
    {
        get
        {
            if (_canvas is not null)
                return _canvas;
            _canvas = UITransform.GetOrAdd<Canvas>();
            _canvas.OverridesSorting = true;
            UITransform.GetOrAdd<RayCaster>();
            return _canvas;
        }
    }

    public void Show()
    {
        UITransform.SetActive(true);
        OnShow();
    }

    /// <summary>What the back key does. A close button with duties is bound to an override of it.</summary>
    public virtual void OnBack() => UIManager.CloseUI(this);

    /// <summary>Until the window begins to close.</summary>
    public void Listen<T>(Action<T> handler)
        where T : BaseEvent
    {
        if (!IsClosed)
            _events.On(handler);
    }

    /// <inheritdoc cref="Listen{T}(Action{T})"/>
    public void Listen<T>(Action handler)
        where T : BaseEvent => Listen<T>(_ => handler());

    /// <summary>The part is ticked with the window, and disposed when that begins to close.</summary>
    public void AddPart(BaseEntity part) => _parts.Add(part);

    internal void Create(SceneObject root, UIDescriptor desc)
    {
        root.Name = $"{desc.Uri.AssetName}<{ID}>";
        root.LocalAngle = 0;
        UITransform = root;
        Path = desc.Uri;
        Cached = desc.Cached;
        IsPermanent = desc.IsPermanent;
    }

    internal void Open(object?[] paramsList)
    {
        OnOpen(paramsList);
        if (IsClosed)
            return;
        OnPlayOpenAnimation(() => EventManager.SendGuarded(new OpenUIAnimEndEvent(GetType())));
        Show();
        EventManager.SendGuarded(new OpenUIEvent(GetType()));
    }

    internal void Close(Action callback)
    {
        End();
        Guard.Run(this, static ui => ui.OnClose());
        OnPlayCloseAnimation(() =>
        {
            callback();
            EventManager.SendGuarded(new CloseUIAnimEndEvent(GetType()));
        });
        EventManager.SendGuarded(new CloseUIEvent(GetType()));
    }

    /// <summary>Of one that has failed to open: there may be nothing yet that could close.</summary>
    internal void Abandon()
    {
        End();
        EventManager.SendGuarded(new CloseUIEvent(GetType()));
    }

    internal void Tick(float deltaTime)
    {
        if (IsClosed)
            return;
        OnTick(deltaTime);
        foreach (var part in _parts)
            part.Tick(deltaTime);
    }

    /// <summary>The layout is there, not yet shown.</summary>
    protected virtual void OnOpen(object?[] paramsList)
    {
    }

    protected virtual void OnClose()
    {
    }

    /// <summary>Calls back when the animation has ended.</summary>
    protected virtual void OnPlayOpenAnimation(Action callback) => callback();

    /// <summary>Calls back when the animation has ended; the window stays until then.</summary>
    protected virtual void OnPlayCloseAnimation(Action callback) => callback();

    protected virtual void OnShow()
    {
    }

    /// <summary>In each frame until the window begins to close.</summary>
    protected virtual void OnTick(float deltaTime)
    {
    }

    private void End()
    {
        IsClosed = true;
        UIHelper.RemoveAllEvent(UITransform, true);
        _events.Dispose();
        _parts.ForEach(static part => Guard.Run(part, static item => item.Dispose()));
        _parts.Clear();
    }
}
