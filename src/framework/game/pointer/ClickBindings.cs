namespace OrvoFramework.Game;

/// <summary>Remembers on the object what was bound for which callback, so that it can be taken off again.</summary>
internal sealed class ClickBindings : Component
{
    private readonly List<ClickBinding> _items = [];

    public static void Add(SceneObject target, EventSystemType type, Action callback, AssetUri? sound = null)
    {
        var binding = new ClickBinding(type, callback, sound);
        binding.Bind(target);
        target.GetOrAdd<ClickBindings>()._items.Add(binding);
    }

    /// <summary>The last one of its like; false when there is none.</summary>
    public static bool Remove(SceneObject target, EventSystemType type, Action callback)
    {
        if (target.Get<ClickBindings>()?._items is not { } items)
            return false;
        var index = items.FindLastIndex(item => item.Is(type, callback));
        if (index < 0)
            return false;
        items[index].Unbind(target);
        items.RemoveAt(index);
        return true;
    }

    public static void Clear(SceneObject target)
    {
        target.Get<ClickBindings>()?._items.ForEach(item => item.Unbind(target));
        target.Get<Button>()?.RemoveListeners();
        EventSystemListener.ClearCallback(target);
        target.Get<ClickBindings>()?.DestroyNow();
    }
}
