using OrvoFramework.Core.Async.Timer;
using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.UI.Guide;
using OrvoGame.World;

namespace OrvoGame.Guide;

/// <summary>
/// Lets the player tap one widget only. While that is missing, out of sight or behind another window, the pointer
/// stands aside, and the step holds nothing back.
/// </summary>
public abstract class PointingStep : GuideStep
{
    /// <summary>After so many seconds without the target, other groups and the back key go on.</summary>
    private const float Patience = 1.2f;

    private GuidePointerUI? _pointer;
    private Action? _unlock;
    private double _lastSeen;
    private double _lastSought;

    public override bool IsForce => TakesScreen;

    public override bool TakesScreen => !IsGuiding || _pointer is not null || Now - _lastSeen < Patience;

    /// <summary>There is nothing left to ask for: the group goes on.</summary>
    protected virtual bool IsNeedless => false;

    /// <summary>The target won't come back: the group ends.</summary>
    protected virtual bool IsLost => false;

    private static double Now => Host.Clock.RealSeconds;

    /// <summary>Null too while that window isn't open.</summary>
    protected static SceneObject? FindIn<T>(string path)
        where T : BaseUI => UIManager.FindUI<T>() is { IsClosed: false } window ? window.UITransform.Find(path) : null;

    /// <summary>Turns a list's scrolling off, and returns what turns it on again.</summary>
    protected static Action? Freeze(ScrollView? list)
    {
        if (list is null)
            return null;
        list.StopMotion();
        list.Enabled = false;
        return () => list.Enabled = true;
    }

    protected static Action FreezeMap()
    {
        WorldManager.GetMap().EnableDrag = false;
        return static () => WorldManager.GetMap().EnableDrag = true;
    }

    protected sealed override void OnStart()
    {
        _lastSeen = _lastSought = Now;
        OnEnd(() => PointAt(null));
        OnEnd(TimerManager.AddTimer(0, Watch, -1).Stop);
        Begin();
        Watch();
    }

    /// <summary>Says what ends the step.</summary>
    protected abstract void Begin();

    protected abstract SceneObject? FindTarget();

    protected abstract GuidePointerUI? ShowPointer(SceneObject target);

    protected abstract void HidePointer(GuidePointerUI pointer);

    /// <summary>Keeps the target in its place while it is pointed at, and returns what lets it go.</summary>
    protected virtual Action? Lock(SceneObject target) => null;

    /// <summary>Asked now and then while the target can't be pointed at.</summary>
    protected virtual void BringIntoView()
    {
    }

    private void Watch()
    {
        if (!IsGuiding)
            return;
        if (IsNeedless)
            Finish();
        else if (IsLost)
            Abort();
        else
            Follow();
    }

    private void Follow()
    {
        PointAt(FindTarget() is { IsActive: true } target && IsInReach(target) ? target : null);
        if (_pointer is not null)
        {
            _lastSeen = _lastSought = Now;
        }
        else if (Now - _lastSought >= Patience)
        {
            _lastSought = Now;
            BringIntoView();
        }
    }

    private void PointAt(SceneObject? target)
    {
        if (target == _pointer?.Target)
            return;
        if (_pointer is not null)
            HidePointer(_pointer);
        _unlock?.Invoke();
        (_unlock, _pointer) = target is null ? default : (Lock(target), ShowPointer(target));
    }

    /// <summary>What lies over it on the map or in its own window passes by itself, or with a tap.</summary>
    private bool IsInReach(SceneObject target)
    {
        var (canvas, middle) = (Configure.CanvasRoot, GuideTarget.GetArea(target).Center);
        if (!canvas.Rect!.Bounds.Contains(middle))
            return false;
        var place = UIHelper.WorldPosToScreenPos(canvas.LocalToWorld(new Vector3(middle, 0)));
        var cover = UIManager.FindOwner(Host.Input.Hit(place));
        return cover is null || cover == _pointer || cover == UIManager.FindOwner(target);
    }
}
