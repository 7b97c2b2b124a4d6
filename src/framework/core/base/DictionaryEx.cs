/*
 * Keeps live pairs in _values and queues changes in _addList and _removeList until Flush merges
 * them. Foreach flushes, then raises _inEach, which turns Flush off, so a callback may queue
 * changes without disturbing the walk. Lookups see live pairs first, then queued adds, and still
 * find a key whose removal is waiting. Clear acts at once.
 */
namespace OrvoFramework.Core.Base;

/// <summary>The map to <see cref="ListEx{T}"/>: changes wait for the next walk, removes go first.</summary>
public sealed class DictionaryEx<K, V>
    where K : notnull
{
    private readonly Dictionary<K, V> _values = [];
    private readonly Dictionary<K, V> _addList = [];
    private readonly List<K> _removeList = [];
    private int _inEach;

    public int Count => _values.Count + _addList.Count - _removeList.Count;

    public V? this[K key] => _values.TryGetValue(key, out var value) ? value : _addList.GetValueOrDefault(key);

    /// <summary>
    /// Throws when the key is already queued; a key that is merely live passes here and is checked
    /// by Flush.
    /// </summary>
    public void Add(K key, V value) => _addList.Add(key, value);

    public void Remove(K key) => _removeList.Add(key);

    public void Clear()
    {
        _removeList.Clear();
        _addList.Clear();
        _values.Clear();
    }

    public bool ContainsKey(K key) => _values.ContainsKey(key) || _addList.ContainsKey(key);

    public void Flush()
    {
        if (_inEach > 0)
            return;
        foreach (var key in _removeList)
            _values.Remove(key);
        _removeList.Clear();
        foreach (var (key, value) in _addList)
        {
            // Taken off first: a key that is already live fails this flush, not every later one.
            _addList.Remove(key);
            _values.Add(key, value);
        }
        _addList.Clear();
    }

    public void Foreach(Action<K, V>? action) =>
        Foreach(static (key, value, call) => call?.Invoke(key, value), action);

    public void Foreach<P>(Action<K, V, P>? action, P param)
    {
        // Must come before the increment, or Flush would return without merging. In a nested walk
        // it does nothing.
        Flush();
        _inEach++;
        try
        {
            foreach (var (key, value) in _values)
                action?.Invoke(key, value, param);
        }
        finally
        {
            _inEach--;
        }
    }
}
