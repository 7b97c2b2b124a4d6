/*
 * Gives a layout one place to reach its widgets: the methods hand UITransform, often with a path,
 * to UIHelper or MotionManager, which do the work. That root is the only state, so a derived class
 * has to set it before the calls that start from it. Overloads with a path act on a widget below
 * the root, those without one on the root itself. UIBinder comes in through FindChild and
 * AddEventToChild when it fills node fields and connects events.
 */
using OrvoFramework.Core.Base;
using OrvoFramework.Core.Motion;
using OrvoFramework.Helper;

namespace OrvoFramework.Game;

/// <summary>
/// The widgets of a layout by their paths, such as "Dialog/CloseButton"; without a path, its root. What is missing is
/// passed over in silence.
/// </summary>
public abstract class WidgetRoot : BaseObject
{
    /// <summary>Null until the layout is made.</summary>
    public SceneObject UITransform { get; protected set; } = null!;

    /// <summary>
    /// Calls AddRect on the root at each read, so keep the result in a local where it is needed
    /// repeatedly.
    /// </summary>
    public RectPlacement UIRectTransform => UITransform.AddRect();

    public SceneObject? FindChild(string childPath) => UIHelper.FindChild(UITransform, childPath);

    /// <summary>
    /// Asks the root directly, whereas the overload with a path goes through UIHelper.
    /// </summary>
    public T? GetComponent<T>()
        where T : class => UITransform.Get<T>();

    public T? GetComponent<T>(string childPath)
        where T : class => UIHelper.GetComponent<T>(UITransform, childPath);

    public void AddEvent(Action<EventSystemData> callback, EventSystemType type = EventSystemType.Click) =>
        UIHelper.AddEvent(UITransform, callback, type);

    public void AddEvent(Action callback, EventSystemType type = EventSystemType.Click) =>
        UIHelper.AddEvent(UITransform, callback, type);

    /// <summary>
    /// Two lambdas with the same text are not equal delegates, so keep the one that was added and
    /// pass that one, with the same type.
    /// </summary>
    public void RemoveEvent(Action<EventSystemData> callback, EventSystemType type = EventSystemType.Click) =>
        UIHelper.RemoveEvent(UITransform, callback, type);

    public void RemoveEvent(Action callback, EventSystemType type = EventSystemType.Click) =>
        UIHelper.RemoveEvent(UITransform, callback, type);

    /// <summary>
    /// The type is handed on too, so the callback belongs to a click only as long as the default
    /// stands.
    /// </summary>
    public void AddClickEvent(Action callback, AssetUri? audioUri, EventSystemType type = EventSystemType.Click) =>
        UIHelper.AddClickEvent(UITransform, callback, audioUri, type);

    public void AddEventToChild(
        string childPath, Action<EventSystemData> callback, EventSystemType type = EventSystemType.Click) =>
        UIHelper.AddEventToChild(UITransform, childPath, callback, type);

    public void AddEventToChild(string childPath, Action callback, EventSystemType type = EventSystemType.Click) =>
        UIHelper.AddEventToChild(UITransform, childPath, callback, type);

    public void RemoveEventFromChild(
        string childPath, Action<EventSystemData> callback, EventSystemType type = EventSystemType.Click) =>
        UIHelper.RemoveEventFromChild(UITransform, childPath, callback, type);

    public void RemoveEventFromChild(string childPath, Action callback, EventSystemType type = EventSystemType.Click) =>
        UIHelper.RemoveEventFromChild(UITransform, childPath, callback, type);

    public void AddClickEventToChild(
        string childPath, Action<EventSystemData> callback, AssetUri? audioUri,
        EventSystemType type = EventSystemType.Click) =>
        UIHelper.AddClickEventToChild(UITransform, childPath, callback, audioUri, type);

    /// <summary>How a window's buttons are bound.</summary>
    public void AddClickEventToChild(
        string childPath, Action callback, AssetUri? audioUri, EventSystemType type = EventSystemType.Click) =>
        UIHelper.AddClickEventToChild(UITransform, childPath, callback, audioUri, type);

    public void SetActive(bool value) => UIHelper.SetActive(UITransform, value);

    public void SetActive(string childPath, bool value) => UIHelper.SetActive(UITransform, childPath, value);

    /// <summary>
    /// The layout's root plays no part: the object given is switched, wherever it hangs.
    /// </summary>
    public void SetActive(SceneObject? transform, bool value) => UIHelper.SetActive(transform, value);

    public bool IsActive(string childPath) => UIHelper.IsActive(UITransform, childPath);

    public void EnableTouched(bool enabled) => UIHelper.EnableTouched(UITransform, enabled);

    public void EnableTouched(string childPath, bool enabled) =>
        UIHelper.EnableTouched(UITransform, childPath, enabled);

    public BaseMotion? ExecuteMotion(BaseMotion motion) => MotionManager.ExecuteMotion(UITransform, motion);

    /// <summary>
    /// A path that leads nowhere hands null to MotionManager, and the result may be null as well;
    /// AbandonMotion takes such a null.
    /// </summary>
    public BaseMotion? ExecuteMotion(string childPath, BaseMotion motion) =>
        MotionManager.ExecuteMotion(FindChild(childPath), motion);

    public void AbandonMotion(BaseMotion? motion) => MotionManager.Abandon(motion);

    public void AbandonMotion(string childPath) => MotionManager.AbandonMotion(FindChild(childPath));

    /// <summary>
    /// The widget at the path has to carry an Image, for that is what the new sprite is meant for.
    /// </summary>
    public void ReplaceSprite(string childPath, bool isNativeSize, AssetUri? uri) =>
        UIHelper.ReplaceSprite(GetComponent<Image>(childPath), isNativeSize, uri);
}
