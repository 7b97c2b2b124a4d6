using OrvoFramework;
using OrvoFramework.Core.Motion;
using OrvoGame.Helper;

namespace OrvoGame.World.Element;

/// <summary>
/// How an element looks and moves. The whole of it glides from tile to tile, while its "base" plays one motion at a
/// time. Once it has shrunk away or is disposed it takes no more orders.
/// </summary>
public sealed class ElementActor : IDisposable
{
    private const float MoveTime = 0.2f;
    private const float LiftedScale = 1.12f;

    /// <summary>In tiles: how far it steps aside or leans towards a merge.</summary>
    private const float Nudge = 0.3f;

    private readonly ElementMainEntity _master;
    private readonly ElementLook _look;
    private readonly HomeSign _home;
    private readonly CarriedPicture _carried;
    private readonly MoveController _mover;
    private readonly SceneObject _base;
    private readonly SceneObject _collect;
    private Rest _rest;
    private BaseMotion? _motion;
    private Tween? _lift;
    private bool _isLifted;
    private bool _isAlive = true;

    public ElementActor(ElementMainEntity master)
    {
        _master = master;
        if (string.IsNullOrWhiteSpace(master.Cfg.Model))
            ElementShape.Fit(master.GetTransform(), master.Location.Size);
        _look = new ElementLook(master);
        _home = new HomeSign(master);
        _carried = new CarriedPicture(master, _look.Picture);
        _mover = new MoveController(master);
        _base = master.FindChild("base")!;
        _collect = master.FindChild("collect")!;
        _rest = new Rest(_base.LocalPosition, _base.LocalScale);
        SwitchElementStatesShow();
    }

    public SceneObject GetBaseTransform() => _base;

    public SceneObject GetRenderTrans() => _look.Picture;

    public SceneObject GetCollectTransform() => _collect;

    public bool CanDrag() => _isAlive && !_mover.IsMoving;

    public void Tick(float deltaTime)
    {
        if (_mover.IsMoving)
            _master.GetWorld().Stir();
        _mover.Tick(deltaTime);
        _carried.Tick(deltaTime);
    }

    public void Dispose()
    {
        _mover.Stop();
        StopMotion();
        _isAlive = false;
    }

    public void SwitchElementStatesShow()
    {
        var isShown = OrvoConfigure.IsDebugMode && _master.GetLayer().ElementStatesIsShow;
        if (_master.GetComponent<ElementScript>() is { } script)
            script.Enabled = isShown;
        else if (isShown)
            _master.GetTransform().Add(new ElementScript(_master));
    }

    /// <summary>Replaces the move under way, whose callback is dropped.</summary>
    public void MoveTo(Vector2 position, float time, Action? finished = null)
    {
        if (_isAlive)
            _mover.MoveTo(position, time, true, finished);
    }

    public void MoveToTilePos(Vector2Int tile, float time, Action? finished = null) =>
        MoveTo(_master.GetLayer().GetWorldPosition(tile), time, finished);

    public void MoveToTilePos(Vector2Int tile, Action? finished = null) => MoveToTilePos(tile, MoveTime, finished);

    public void SetElementSortOrder(int order) => _look.SetSortingOrder(order);

    public void EnableHSV(bool enabled)
    {
        if (_isAlive)
            _look.SetAsleep(enabled);
    }

    public void PlayLoopSfx(bool isUnlock)
    {
        if (_isAlive)
            _look.PlayLoopSfx(isUnlock);
    }

    public void Highlight(bool enabled, bool isMerge)
    {
        if (_isAlive)
            _look.Highlight(enabled, isMerge);
    }

    internal void MarkAsTwin(bool isTwin)
    {
        if (_isAlive)
            _look.MarkAsTwin(isTwin);
    }

    internal void Frame(Vector2Int size)
    {
        if (_isAlive)
            _look.Frame(size);
    }

    public void Focus(bool enabled)
    {
        Highlight(enabled, false);
        ShowHome(_master.Location.Position);
        if (enabled)
            Quiver();
    }

    /// <summary>Rewards of missions rise out of the ground; other new elements are just there.</summary>
    public void Appear()
    {
        if (_master.ElementID / 1000 == 8002)
            Restart(_rest.Appear());
    }

    public void Popup(Action? finished = null) => Restart(_rest.Popup(finished));

    /// <summary>Shrinks away for good; the caller removes the element.</summary>
    public void Popdown(Action? finished = null)
    {
        Restart(MotionHelper.Sequence().Scale(0.2f, Vector3.Zero, false).Callback(finished));
        _master.DetachState(ElementState.Merge | ElementState.Moved);
        _isAlive = false;
    }

    public void Quiver() => Restart(_rest.Quiver());

    public void Shake() => Restart(_rest.Shake());

    public void Shrink(float value)
    {
        _rest = _rest with { Scale = _rest.Scale * value };
        Play(_rest.Slide(Vector2.Zero, 0.4f));
    }

    public void ShrinkNoAnimation(float value)
    {
        _rest = _rest with { Scale = _rest.Scale * value };
        ResetTransform();
    }

    /// <summary>Steps aside for what is held over it.</summary>
    public void Avoid(bool enabled) => Play(_rest.Slide(enabled ? Towards(-Vector2.UnitX) : Vector2.Zero, 0.1f));

    /// <summary>Sways towards the tile on which it would merge.</summary>
    public void Magnetic(bool enabled, Vector2Int? target = null, bool isMerge = false)
    {
        if (!enabled)
            Play(_rest.Slide(Vector2.Zero, 0.2f));
        else if (target is not { } tile)
            return;
        else if (tile == _master.Location.Position)
            Play(_rest.Slide(Towards(Vector2.UnitX), 0.4f));
        else
            Play(_rest.Sway(Towards(tile - _master.Location.Position)));
        Highlight(enabled, isMerge);
    }

    public void ResetTransform()
    {
        if (_isAlive)
            (_base.LocalPosition, _base.LocalScale) = (_rest.Position, _rest.Scale);
    }

    /// <summary>A pop that is cut short must not stay half seen.</summary>
    public void StopMotion()
    {
        MotionManager.Abandon(_motion);
        _motion = null;
        if (_base.Get<CanvasGroup>() is { } fade)
            fade.Alpha = 1;
    }

    internal void EnableCollider(bool enabled) => _look.EnableCollider(enabled);

    /// <summary>After it has been lifted or put down.</summary>
    internal void RefreshDepth() => _master.Position = _master.Position;

    /// <summary>Tells whether the tile is of the ground that it longs for.</summary>
    internal void ShowHome(Vector2Int tile)
    {
        if (_isAlive)
            _home.Refresh(tile, _isLifted || _master.IsFocus);
    }

    /// <summary>Grows and hovers while it is carried, and bounces when it is put down.</summary>
    internal void Lift(bool isLifted)
    {
        if (!_isAlive || isLifted == _isLifted)
            return;
        _isLifted = isLifted;
        _lift?.Stop();
        _lift = Tween.On(_look.Picture).Scale(isLifted ? LiftedScale : 1, 0.12f);
        if (!isLifted)
            _carried.LetGo();
        ShowHome(_master.Location.Position);
        if (!isLifted)
            Restart(_rest.Land());
    }

    /// <summary>The picture stays under the finger, while the frame goes from tile to tile.</summary>
    internal void CarryTo(Vector2 place) => _carried.MoveTo(place);

    internal void FlyInto(Vector2Int tile, float time)
    {
        Highlight(false, false);
        MoveToTilePos(tile, time);
        Play(_rest.Gather(time));
    }

    private static Vector2 Towards(Vector2 tiles) => MatrixUtil.TileToWorldVector(Vector2.Normalize(tiles) * Nudge);

    /// <summary>From wherever the last motion has got to.</summary>
    private void Play(MotionContainer motion)
    {
        if (!_isAlive)
            return;
        StopMotion();
        _motion = MotionManager.ExecuteMotion(_base, motion.Flush());
    }

    private void Restart(MotionContainer motion)
    {
        ResetTransform();
        Play(motion);
    }
}
