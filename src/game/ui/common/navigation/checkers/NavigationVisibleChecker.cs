using OrvoFramework.Core.Event;
using OrvoFramework.Helper;
using OrvoGame.Player;
using OrvoGame.World;

namespace OrvoGame.UI;

/// <summary>Shows an entry while its rule holds, and tells of every change.</summary>
public sealed class NavigationVisibleChecker : NavigationChecker
{
    private readonly SceneObject? _obj;
    private readonly Func<bool> _isShown;
    private readonly Action<bool>? _changed;

    /// <summary>A feature has opened in this world; its entry may still wait for the server.</summary>
    private bool _isAnnounced;

    public NavigationVisibleChecker(SceneObject? obj, Func<bool> isShown, Action<bool>? changed = null)
    {
        (_obj, _isShown, _changed) = (obj, isShown, changed);
        UIHelper.SetActive(obj, true); // so that hiding it at the first check is a change
    }

    public override void Check()
    {
        if (!_obj.Exists() || _isShown() == _obj.ActiveSelf)
            return;
        _obj.SetActive(!_obj.ActiveSelf);
        _changed?.Invoke(_obj.ActiveSelf);
        EventManager.SendGuarded<NavigationVisibleChangeEvent>();
    }

    protected override void CheckOn(BaseEvent evt)
    {
        var wasHidden = _obj is { ActiveSelf: false };
        Check();
        _isAnnounced = evt is InstructionEvent || (_isAnnounced && evt is not WorldStateChangedEvent);
        if (_isAnnounced && wasHidden && _obj!.ActiveSelf)
            Debut.Play(_obj);
    }
}
