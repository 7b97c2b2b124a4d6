using OrvoFramework.Game;

namespace OrvoGame.World;

/// <summary>
/// Decides who gets a touch on the map: one finger belongs to what lies under it, two belong to the map, a third to
/// nobody.
/// </summary>
public sealed class TouchSystem : IDisposable
{
    private const int MostFingers = 2;

    private static TouchSystem? _instance;

    private readonly HashSet<TouchEntity> _entities = [];
    private readonly List<TouchData> _fingers = new(MostFingers);
    private bool _wasPinch;

    private TouchSystem() => Host.Input.WindowLost += OnWindowLost;

    public event Action<EventSystemData>? GlobalPointerDown;

    public event Action<EventSystemData>? GlobalDrag;

    public event Action<EventSystemData>? GlobalPointerUp;

    public event Action<EventSystemData>? GlobalClick;

    public static TouchSystem Instance => _instance ??= new TouchSystem();

    /// <summary>Off, no finger goes down or up; those that are down still drag, and clicks still come.</summary>
    public bool Enabled { get; set; } = true;

    public bool IsTouched => _fingers.Count > 0;

    /// <summary>One finger is on something that isn't the map.</summary>
    public bool HoldsThing => _fingers is [var finger] && finger.Entity != Map;

    internal TouchEntity? Map { get; private set; }

    public static void Cleanup()
    {
        _instance?.Dispose();
        _instance = null;
    }

    /// <param name="isPointer">A press begins when the finger goes down, and not only when it drags.</param>
    /// <param name="isMulti">Takes a press while pressed, and no click after a drag or a long press.</param>
    public TouchEntity RegisterToucher(SceneObject master, bool isPointer, bool isMulti)
    {
        var entity = new TouchEntity(this, master, isPointer, isMulti);
        _entities.Add(entity);
        return entity;
    }

    /// <summary>It hears nothing more, not even the release of a finger that it holds.</summary>
    public void UnregisterToucher(TouchEntity? entity)
    {
        if (entity is null)
            return;
        entity.Dispose();
        _entities.Remove(entity);
        while (_fingers.FindIndex(finger => finger.Entity == entity) is >= 0 and var index)
            if (_fingers.Count == MostFingers)
                EndPinch(index);
            else
                _fingers.Clear();
    }

    /// <summary>What fingers have hold of goes back where it was. They do nothing more until they lift.</summary>
    /// <returns>False when there is no such thing.</returns>
    public bool CallOff()
    {
        if (_fingers.TrueForAll(finger => finger.Entity == Map))
            return false;
        TouchData[] fingers = [.. _fingers];
        _fingers.Clear();
        Map?.OnCancel();
        foreach (var (holder, last) in fingers)
        {
            holder.CallOff(last);
            GlobalPointerUp?.Invoke(last);
        }

        return true;
    }

    public void SetMapTouchEntity(TouchEntity? mapTouchEntity) => Map = mapTouchEntity;

    /// <summary>The world goes. What they hold is still held, and nothing is told of them any more.</summary>
    public void ForgetFingers() => _fingers.Clear();

    public void Dispose()
    {
        Host.Input.WindowLost -= OnWindowLost;
        foreach (var entity in _entities)
            entity.Dispose();
        _entities.Clear();
        _fingers.Clear();
        Map = null;
    }

    /// <summary>An object that was hidden under a finger is told no release by the engine.</summary>
    internal void ReleaseLostFingers()
    {
        for (var i = _fingers.Count - 1; i >= 0; i--)
            if (i < _fingers.Count && !Host.Input.IsPressed(_fingers[i].ID))
                OnPointerUp(_fingers[i]);
    }

    /// <summary>
    /// The map has moved under a resting finger; what the finger carries goes along. A press that may still become a
    /// click is left alone.
    /// </summary>
    internal void RepeatDrag()
    {
        if (_fingers is [var (entity, last)] && !entity.MayClick)
            entity.OnDrag(new EventSystemData(last.ID, last.Sender, last.Location, Vector2.Zero));
    }

    internal void OnPointerDown(TouchData data)
    {
        if (!Enabled)
            return;
        if (IndexOf(data.ID) is >= 0 and var lost)
            OnPointerUp(_fingers[lost]);
        if (_fingers.Count == MostFingers)
            return;
        _fingers.Add(data);
        _wasPinch = _fingers.Count == MostFingers;
        if (_wasPinch)
        {
            Map?.OnPointerDown(_fingers[0].Event);
            Map?.OnPointerDown(data.Event);
        }
        else
        {
            data.Entity.OnPointerDown(data.Event);
        }

        GlobalPointerDown?.Invoke(data.Event);
    }

    internal void OnDrag(TouchData data)
    {
        var index = IndexOf(data.ID);
        if (index < 0)
            return;
        if (_fingers.Count == 1)
            HandOn(index);
        var holder = _fingers[index].Entity;
        _fingers[index] = new TouchData(holder, data.Event);
        GlobalDrag?.Invoke(data.Event);
        (_fingers.Count == MostFingers ? Map : holder)?.OnDrag(data.Event);
    }

    internal void OnPointerUp(TouchData data)
    {
        var index = IndexOf(data.ID);
        if (!Enabled || index < 0)
            return;
        if (_fingers.Count == MostFingers)
        {
            EndPinch(index);
        }
        else
        {
            var holder = _fingers[index].Entity;
            _fingers.Clear();
            holder.OnPointerUp(data.Event, isAlone: !_wasPinch);
            Map?.OnCancel();
        }

        GlobalPointerUp?.Invoke(data.Event);
    }

    /// <summary>The fingers that lift from a pinch tap nothing.</summary>
    internal void OnClick(TouchData data)
    {
        if (!_wasPinch)
            data.Entity.OnClick(data.Event);
        GlobalClick?.Invoke(data.Event);
    }

    /// <summary>Nobody has let go.</summary>
    private void OnWindowLost() => CallOff();

    /// <summary>What can't be dragged there leaves a beginning drag to the nearest thing below that can.</summary>
    private void HandOn(int index)
    {
        var (pressed, down) = _fingers[index];
        if (!pressed.IsResting || pressed.TakesDrag?.Invoke(down.Location) != false)
            return;
        TouchEntity? below = null;
        Host.Input.HitOnMap(down.Location, hit =>
        {
            var found = _entities.FirstOrDefault(entity => entity != Map && entity.IsOn(hit));
            if (found is null || found == pressed || found.TakesDrag?.Invoke(down.Location) == false)
                return false;
            below = found;
            return true;
        });
        below ??= pressed.IsFixed ? Map : null;
        if (below is null)
            return;
        pressed.GiveUp(down);
        _fingers[index] = new TouchData(below, down);
        below.OnPointerDown(down);
    }

    /// <summary>The finger that stays begins afresh on what it went down on.</summary>
    private void EndPinch(int liftedIndex)
    {
        var lifted = _fingers[liftedIndex];
        _fingers.RemoveAt(liftedIndex);
        var staying = _fingers[0];
        lifted.Entity.OnPointerUp(lifted.Event, isAlone: false);
        Map?.OnPointerUp(lifted.Event, isAlone: false);
        Map?.OnPointerUp(staying.Event, isAlone: false);
        if (IsTouched)
            staying.Entity.OnPointerDown(staying.Event);
    }

    private int IndexOf(int id)
    {
        for (var i = 0; i < _fingers.Count; i++)
            if (_fingers[i].ID == id)
                return i;
        return -1;
    }
}
