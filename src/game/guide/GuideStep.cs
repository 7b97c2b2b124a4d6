using OrvoFramework.Core.Async.Timer;
using OrvoFramework.Core.Event;
using OrvoFramework.Game;
using OrvoGame.Player;
using OrvoGame.UI;

namespace OrvoGame.Guide;

/// <summary>One thing that the tutorial says, shows or waits for. However it ends, it leaves nothing behind.</summary>
public abstract class GuideStep : IDisposable
{
    private readonly Stack<Action> _cleanUp = [];

    public event Action? OnStepFinish;

    public event Action? OnStepAbort;

    /// <summary>Group and step in one number.</summary>
    public int ID { get; set; }

    /// <summary>From its start to its end; not yet while it waits for the screen.</summary>
    public bool IsGuiding { get; private set; }

    /// <summary>Holds back some popups, and the back key from leaving the place.</summary>
    public virtual bool IsForce => true;

    /// <summary>It lets the player do one thing only, so no other such step may run beside it.</summary>
    public virtual bool TakesScreen => false;

    /// <summary>Asked until it holds; then the step starts.</summary>
    public virtual bool MayStart => !TakesScreen || (!Curtain.IsSeen && !GuideManager.IsScreenTaken());

    public void Start()
    {
        IsGuiding = true;
        OnStart();
    }

    /// <summary>Ends it, and tells nobody.</summary>
    public void Dispose()
    {
        IsGuiding = false;
        (OnStepFinish, OnStepAbort) = (null, null);
        while (_cleanUp.TryPop(out var undo))
            undo();
    }

    protected abstract void OnStart();

    protected void Finish() => End(OnStepFinish);

    /// <summary>Ends its whole group, for good.</summary>
    protected void Abort() => End(OnStepAbort);

    /// <summary>The last one added is the first to run.</summary>
    protected void OnEnd(Action undo)
    {
        if (IsGuiding)
            _cleanUp.Push(undo);
        else
            undo();
    }

    /// <summary>Until the step ends.</summary>
    protected void Listen<T>(Action<T> handler)
        where T : BaseEvent
    {
        EventManager.Register<T>(Hear);
        OnEnd(() => EventManager.UnRegister<T>(Hear));

        void Hear(T evt)
        {
            if (IsGuiding)
                handler(evt);
        }
    }

    protected void FinishOn<T>(Func<T, bool>? when = null)
        where T : BaseEvent => Listen<T>(evt =>
    {
        if (when?.Invoke(evt) ?? true)
            Finish();
    });

    protected void FinishOnOpen<T>()
        where T : BaseUI => FinishOn<OpenUIEvent>(static evt => evt.UIType == typeof(T));

    protected void FinishOnClose<T>()
        where T : BaseUI => FinishOn<CloseUIEvent>(static evt => evt.UIType == typeof(T));

    protected void AbortOn<T>()
        where T : BaseEvent => Listen<T>(_ => Abort());

    /// <summary>Until the step ends.</summary>
    protected void PauseWorld()
    {
        PlayerManager.PauseSys.PauseWorld(true);
        OnEnd(static () => PlayerManager.PauseSys.PauseWorld(false));
    }

    /// <summary>No press reaches the game until the step ends.</summary>
    protected void BlockInput()
    {
        var blocker = UIManager.OpenUI<RayCastMaskUI>();
        OnEnd(() => UIManager.CloseUI(blocker));
    }

    protected void FinishAfter(float seconds) => OnEnd(TimerManager.AddTimer(seconds, Finish, 1).Stop);

    private void End(Action? report)
    {
        if (!IsGuiding)
            return;
        Dispose();
        report?.Invoke();
    }
}
