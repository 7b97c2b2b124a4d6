/*
 * Holds live items in _values and queues changes in _addList and _removeList until Flush merges
 * them. The Foreach and ForeachReturn walks start with BeginEach, which flushes and then raises
 * _inEach; above zero it turns Flush off, so callbacks may queue changes during the enumeration.
 * Where and All flush too, then search. Clear empties the three lists at once.
 */
using System.Collections;

namespace OrvoFramework.Core.Base;

/// <summary>
/// A list that may be changed while it is walked: adds and removes wait for the next walk, removes go first.
/// </summary>
public sealed class ListEx<T> : IEnumerable<T>
{
    private readonly List<T> _values = [];
    private readonly List<T> _addList = [];
    private readonly List<T> _removeList = [];
    /// <summary>
    /// Depth of nested walks, not a flag: an inner walk that ends must not let Flush change _values
    /// beneath the outer one.
    /// </summary>
    private int _inEach;

    /// <summary>What the next walk should find; a queued remove counts even when its item is unknown.</summary>
    public int Count => _values.Count + _addList.Count - _removeList.Count;

    /// <summary>
    /// Reaches live items; a queued add has no index until it is flushed.
    /// </summary>
    public T this[int index] => _values[index];

    public void Add(T item) => _addList.Add(item);

    public void Remove(T item) => _removeList.Add(item);

    public void Clear()
    {
        _removeList.Clear();
        _addList.Clear();
        _values.Clear();
    }

    public bool Contains(T item) => _values.Contains(item) || _addList.Contains(item);

    /// <summary>
    /// Each queued remove takes out the first equal item. Live [a, b] with a queued for both remove
    /// and add becomes [b, a].
    /// </summary>
    public void Flush()
    {
        if (_inEach > 0)
            return;
        foreach (var item in _removeList)
            _values.Remove(item);
        _removeList.Clear();
        _values.AddRange(_addList);
        _addList.Clear();
    }

    public void Foreach(Action<T>? action) => Foreach(static (item, call) => call?.Invoke(item), action);

    public void Foreach<P>(Action<T, P>? action, P param)
    {
        BeginEach();
        try
        {
            foreach (var item in _values)
                action?.Invoke(item, param);
        }
        finally
        {
            // Also runs when the callback throws; otherwise _inEach would stay raised and later
            // flushes would do nothing.
            _inEach--;
        }
    }

    /// <summary>
    /// Packs callback and parameters into one tuple, so the static lambda needs no closure.
    /// </summary>
    public void Foreach<P1, P2>(Action<T, P1, P2>? action, P1 param1, P2 param2) =>
        Foreach(static (item, p) => p.action?.Invoke(item, p.param1, p.param2), (action, param1, param2));

    public void Foreach<P1, P2, P3>(Action<T, P1, P2, P3>? action, P1 param1, P2 param2, P3 param3) =>
        Foreach(
            static (item, p) => p.action?.Invoke(item, p.param1, p.param2, p.param3),
            (action, param1, param2, param3));

    public T? ForeachReturn(Func<T, bool>? predicate) =>
        ForeachReturn(static (item, call) => call?.Invoke(item) ?? false, predicate);

    /// <summary>
    /// Stops at the first hit. No hit or a null predicate gives default, which for a value type
    /// looks like a found zero.
    /// </summary>
    public T? ForeachReturn<P>(Func<T, P, bool>? predicate, P param)
    {
        BeginEach();
        try
        {
            foreach (var item in _values)
            {
                if (predicate != null && predicate(item, param))
                    return item;
            }
            return default;
        }
        finally
        {
            _inEach--;
        }
    }

    /// <summary>
    /// Returns the first match or default, not a sequence as LINQ's Where does.
    /// </summary>
    public T? Where(Predicate<T> predicate)
    {
        Flush();
        return _values.Find(predicate);
    }

    public List<T> All(Predicate<T> predicate)
    {
        Flush();
        return _values.FindAll(predicate);
    }

    /// <summary>Walks the live items by position, without applying what is queued.</summary>
    public Enumerator GetEnumerator() => new(_values);

    IEnumerator<T> IEnumerable<T>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    private void BeginEach()
    {
        Flush();
        _inEach++;
    }

    /// <summary>
    /// Doesn't raise _inEach, so a Foreach inside the loop body can flush. MoveNext reads Count
    /// afresh, and so reaches items appended that way.
    /// </summary>
    public struct Enumerator : IEnumerator<T>
    {
        private readonly List<T> _values;
        private int _index;

        internal Enumerator(List<T> values)
        {
            _values = values;
            _index = -1;
        }

        public readonly T Current => _values[_index];

        readonly object? IEnumerator.Current => Current;

        public bool MoveNext() => ++_index < _values.Count;

        public readonly void Reset() => throw new NotSupportedException();

        public readonly void Dispose()
        {
        }
    }
}
