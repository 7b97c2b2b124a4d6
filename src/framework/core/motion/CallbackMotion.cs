/*
 * Calls a delegate on entry and ends at once, since IsEnd stays true; a null callback does
 * nothing.
 */
namespace OrvoFramework.Core.Motion;

public sealed class CallbackMotion(Action? callback) : BaseMotion
{
    public override void Enter() => callback?.Invoke();
}

public sealed class CallbackMotion<T>(Action<T>? callback, T param) : BaseMotion
{
    public override void Enter() => callback?.Invoke(param);
}
