using System.Reflection;

namespace Tolvan.Engine;

/// <summary>
/// Calls by name to libraries that this machine doesn't have, and their messages back. Whoever has a stand-in for one
/// says so with <see cref="Answer"/>; else a call gives the empty value of its type.
/// </summary>
public sealed class NativeBridge
{
    private const int KeptCalls = 200;

    private readonly Dictionary<(string Type, string Member), Func<object?[], object?>> _answers = [];
    private readonly Queue<NativeCall> _calls = new();
    private readonly Dictionary<string, SceneObject> _kept = [];

    /// <summary>The latest ones.</summary>
    public IReadOnlyCollection<NativeCall> Calls => _calls;

    /// <summary>A static field answers like a method without arguments.</summary>
    public void Answer(string type, string member, Func<object?[], object?> answer) =>
        _answers[(type, member)] = answer;

    /// <summary>For a method without a result.</summary>
    public void Take(string type, string member, Action<object?[]> action) => Answer(type, member, arguments =>
    {
        action(arguments);
        return null;
    });

    /// <summary>Whether something stands in for it.</summary>
    public bool Knows(string type) => _answers.Keys.Any(key => key.Type == type);

    /// <summary>A library's own component, on an object that is made on first use and then stays.</summary>
    public T Keep<T>(string objectName)
        where T : Component, new()
    {
        if (!_kept.TryGetValue(objectName, out var kept))
            _kept[objectName] = kept = new SceneObject(objectName);
        return kept.GetOrAdd<T>();
    }

    /// <summary>The object goes; the next who keeps one of that name gets a new one.</summary>
    public void Drop(string objectName)
    {
        if (_kept.Remove(objectName, out var kept))
            kept.DestroyNow();
    }

    public void Call(string type, string member, params object?[] arguments) => Call<object>(type, member, arguments);

    public T? Call<T>(string type, string member, params object?[] arguments)
    {
        if (_calls.Count == KeptCalls)
            _calls.Dequeue();
        _calls.Enqueue(new NativeCall(type, member, arguments));
        return _answers.TryGetValue((type, member), out var answer) ? (T?)answer(arguments) : default;
    }

    /// <summary>
    /// Calls a method with one text, or none, on a component of the active object of that name: on the main thread, in
    /// the next frame. From any thread.
    /// </summary>
    public void Send(string objectName, string method, string text = "") =>
        Host.MainThread.Post(() => Deliver(objectName, method, text));

    private void Deliver(string objectName, string method, string text)
    {
        var receiver = _kept.GetValueOrDefault(objectName) ?? Host.Scene.FindActive(objectName);
        foreach (var component in receiver?.Components ?? [])
            if (component.GetType().GetMethod(method, BindingFlags.Public | BindingFlags.Instance) is { } found)
            {
                object[]? arguments = found.GetParameters().Length == 0 ? null : [text];
                Guard.Run(() => found.Invoke(component, BindingFlags.DoNotWrapExceptions, null, arguments, null));
                return;
            }

        Log.Warning($"Nobody takes the message {objectName}.{method}");
    }
}

public sealed record NativeCall(string Type, string Member, IReadOnlyList<object?> Arguments);
