/*
 * Walks its components by index, up to the count at the start, so one that a hook adds waits for
 * the next run. Entries to be dropped become null and are removed after the walk, which keeps the
 * indexes steady.
 */
namespace Tolvan.Engine;

/// <summary>Components with one kind of hook, in order of creation; may change while it is walked.</summary>
internal sealed class HookList<THook>
    where THook : class
{
    private readonly List<Component?> _items = [];
    private bool _hasGaps;

    public bool HasAny => _items.Count > 0;

    public void Add(Component component) => _items.Add(component);

    public void Run(Action<THook> call, bool once = false)
    {
        var count = _items.Count;
        for (var i = 0; i < count; i++)
        {
            var component = _items[i];
            if (component is null)
                continue;
            if (component.IsDestroyed)
            {
                _items[i] = null;
                _hasGaps = true;
                continue;
            }

            // One that is off keeps its place, so its start hook waits until it is on.
            if (!component.IsOn || !(once || component.HasStarted))
                continue;
            if (once)
            {
                // Emptied before the call, so the hook can't come round again.
                _items[i] = null;
                _hasGaps = true;
            }

            Guard.Run((THook)(object)component, call);
        }

        if (!_hasGaps)
            return;
        _items.RemoveAll(static item => item is null);
        _hasGaps = false;
    }
}
