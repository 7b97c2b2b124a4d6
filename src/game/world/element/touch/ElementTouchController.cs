using OrvoFramework.Core.Log;

namespace OrvoGame.World.Element;

/// <summary>Makes taps and drags of what a finger does on elements. One of them can be held at a time.</summary>
public sealed class ElementTouchController
{
    /// <summary>The longest pause between taps on a producer that still counts as tapping on.</summary>
    private const float ClickProduceInterval = 0.7f;

    private readonly ElementLayer _layer;
    private readonly ElementGrid _grid;
    private ElementHold? _hold;
    private bool _wasDrag;

    /// <summary>The last press gave its element the focus.</summary>
    private bool _isFirstFocus;

    internal ElementTouchController(ElementLayer layer, ElementGrid grid)
    {
        _layer = layer;
        _grid = grid;
    }

    /// <summary>Off, elements are deaf to presses and taps.</summary>
    public bool Enabled { get; set; } = true;

    /// <summary>Off, elements stay where they are, but still answer taps.</summary>
    public bool CanDrag { get; set; } = true;

    public void Register(ElementMainEntity entity)
    {
        var touch = entity.RegisterTouch();
        touch.TakesDrag = _ => CanDrag && entity.IsState(ElementState.Moved) && entity.Actor.CanDrag();
        touch.IsFixed = !entity.IsState(ElementState.Moved);
        touch.PointerDown += evt => OnPointerDown(entity, evt.Location);
        touch.Drag += evt => OnDrag(entity, evt.Location);
        touch.CalledOff += () => OnCalledOff(entity);
        touch.PointerUp += _ => OnPointerUp(entity);
        touch.Click += _ => OnClick(entity);
        touch.DoubleClick += _ => OnDoubleClick(entity);
        touch.LongClick += _ => OnLongClick(entity);
    }

    public void UnRegister(ElementMainEntity entity)
    {
        EndPress(entity);
        entity.UnRegisterTouch();
    }

    /// <summary>Takes the element out of the player's hand, if it is there; the caller gives it a place.</summary>
    internal void EndPress(ElementMainEntity entity)
    {
        if (_hold?.Element != entity)
            return;
        _hold.LetGo();
        _hold = null;
    }

    internal void Tick() => _hold?.Refresh();

    private static bool IsTappingOn(ElementMainEntity master) => master.Fission?.GetClick()?.CanProduce() == true
        && Host.Clock.RealSeconds - master.LastClickTime <= ClickProduceInterval;

    private void OnPointerDown(ElementMainEntity master, Vector2 position)
    {
        if (!Enabled || _hold is not null)
            return;
        _wasDrag = _isFirstFocus = false;
        if (!master.Actor.CanDrag())
            return; // its tap counts all the same
        _hold = new ElementHold(_layer, _grid, master, position);
        _isFirstFocus = _layer.SetFocusElement(master);
    }

    private void OnDrag(ElementMainEntity master, Vector2 position)
    {
        if (!CanDrag || _hold?.Element != master || !master.IsState(ElementState.Moved))
            return;
        _wasDrag = true;
        _hold.DragTo(position);
    }

    private void OnCalledOff(ElementMainEntity master)
    {
        if (_hold?.Element == master)
            _hold.GoHome();
    }

    private void OnPointerUp(ElementMainEntity master)
    {
        if (_hold is not { } hold || hold.Element != master)
            return;
        _hold = null;
        if (_wasDrag)
            _layer.SetFocusElement(null);
        hold.Drop();
    }

    /// <summary>The first tap chooses and uses; the next lets go again, unless it taps on at a producer.</summary>
    private void OnClick(ElementMainEntity master)
    {
        if (!Enabled || !master.IsAlive)
            return;
        if (_isFirstFocus || _layer.SetFocusElement(master))
        {
            master.OnClick();
        }
        else if (IsTappingOn(master))
        {
            master.OnClick();
            master.Actor.Quiver();
        }
        else
        {
            _layer.SetFocusElement(null);
        }
    }

    private void OnDoubleClick(ElementMainEntity master)
    {
        if (Enabled && master.IsAlive)
            master.OnDoubleClick();
    }

    private void OnLongClick(ElementMainEntity master)
    {
        if (!Enabled || _wasDrag || !master.IsAlive)
            return;
        _layer.SetFocusElement(master);
        OLogger.OInfo("Element : {0}", master.ElementID);
    }
}
