namespace OrvoFramework.Extend;

/// <summary>Actions for buttons of a layout.</summary>
public class WidgetEx : Component
{
    public void OnRemoveSelf() => DestroyNow();

    /// <summary>The object takes the size of its content.</summary>
    public void OnAddFilter() => Object.GetOrAdd<ContentFitter>();

    public void OnRemoveFilter() => Object.Get<ContentFitter>()?.DestroyNow();
}
