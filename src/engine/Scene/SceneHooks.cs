/*
 * Sorts each component into one list per hook interface that it implements, and runs a list when
 * its turn in the frame comes. Component.Create registers it before OnCreate. A start hook holds
 * back the component's other hooks until it was called, through HasStarted, which HookList checks.
 * Nothing is unregistered: each list drops a destroyed component when it next walks past it.
 */
namespace Tolvan.Engine;

internal sealed class SceneHooks
{
    private readonly HookList<IStartHook> _start = new();
    private readonly HookList<IFrameHook> _frame = new();
    private readonly HookList<IAnimationHook> _animation = new();
    private readonly HookList<ILateFrameHook> _lateFrame = new();
    private readonly HookList<IPauseHook> _pause = new();
    private readonly HookList<IQuitHook> _quit = new();
    private readonly HookList<IGuiHook> _gui = new();

    /// <summary>
    /// Stays true for a destroyed component until the next RunGui drops it.
    /// </summary>
    public bool HasGui => _gui.HasAny;

    public void Register(Component component)
    {
        // Without a start hook there is nothing to wait for, so it counts as started.
        component.HasStarted = component is not IStartHook;
        if (!component.HasStarted)
            _start.Add(component);
        if (component is IFrameHook)
            _frame.Add(component);
        if (component is IAnimationHook)
            _animation.Add(component);
        if (component is ILateFrameHook)
            _lateFrame.Add(component);
        if (component is IPauseHook)
            _pause.Add(component);
        if (component is IQuitHook)
            _quit.Add(component);
        if (component is IGuiHook)
            _gui.Add(component);
    }

    public void RunFrame()
    {
        // Comes first, so that a component gets its start and its first OnFrame in the same frame.
        RunStart();
        _frame.Run(static hook => hook.OnFrame());
    }

    public void RunAnimations() => _animation.Run(static hook => hook.OnAnimate());

    /// <summary>What this frame has switched on starts before it is drawn.</summary>
    public void RunLateFrame()
    {
        RunStart();
        _lateFrame.Run(static hook => hook.OnLateFrame());
    }

    public void RunGui() => _gui.Run(static hook => hook.OnGui());

    public void RunQuit() => _quit.Run(static hook => hook.OnQuit());

    public void RunPause(bool paused)
    {
        if (paused)
            _pause.Run(static hook => hook.OnPause(true));
        else
            _pause.Run(static hook => hook.OnPause(false));
    }

    /// <summary>
    /// The flag is set before the call, so the other hooks run even if OnStart fails.
    /// </summary>
    private void RunStart() => _start.Run(
        static hook =>
        {
            ((Component)hook).HasStarted = true;
            hook.OnStart();
        },
        once: true);
}
