/*
 * Ties one callback to an object by one of two routes. A Click or ClickAnim on an object with a
 * Button goes through the button's Clicked event and a LateClick delay; anything else goes through
 * an EventSystemListener handler. Either way the sound plays before the callback.
 */
namespace OrvoFramework.Game;

/// <summary>A callback that is reached through something else: the click's sound, or the delay of a button.</summary>
internal sealed class ClickBinding(EventSystemType type, Action callback, AssetUri? sound)
{
    private readonly LateClick _click = new();
    private SceneObject? _target;

    public bool Is(EventSystemType otherType, Action otherCallback) => type == otherType && callback == otherCallback;

    public void Bind(SceneObject target)
    {
        if (FindButton(target, type) is not { } button)
        {
            EventSystemListener.AddCallback(target, type, CallAtOnce);
            return;
        }

        _target = target;
        button.Clicked += CallLater;
        if (type == EventSystemType.ClickAnim)
            target.GetOrAdd<EventSystemClickAnim>();
    }

    public void Unbind(SceneObject target)
    {
        // Also cancels a delayed click already under way, since CallLater checks this field again
        // before it calls back.
        _target = null;
        if (target.Get<Button>() is { } button)
            button.Clicked -= CallLater;
        // Both routes are undone whichever was taken; removing a callback that was not added does
        // nothing.
        EventSystemListener.GetHandler(target, type)?.RemoveCallback(CallAtOnce);
    }

    public static Button? FindButton(SceneObject target, EventSystemType type) =>
        type is EventSystemType.Click or EventSystemType.ClickAnim ? target.Get<Button>() : null;

    public static void PlaySound(AssetUri? uri)
    {
        if (uri is not null)
            AudioManager.PlaySound(uri);
    }

    private void CallAtOnce()
    {
        PlaySound(sound);
        callback();
    }

    private void CallLater()
    {
        PlaySound(sound);
        _click.Deliver(_target!, () =>
        {
            if (_target is not null)
                callback();
        });
    }
}
