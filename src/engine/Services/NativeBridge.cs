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

    /// <summary>The latest ones.</summary>
    public IReadOnlyCollection<NativeCall> Calls => _calls;

    /// <summary>A static field answers like a method without arguments.</summary>
    public void Answer(string type, string member, Func<object?[], object?> answer) => _answers[(type, member)] = answer;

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
    public void Send(string objectName, string method, string text = "") => Host.MainThread.Post(() => Deliver(objectName, method, text));

    private static void Deliver(string objectName, string method, string text)
    {
        foreach (var component in Host.Scene.FindActive(objectName)?.Components ?? [])
            if (component.GetType().GetMethod(method, BindingFlags.Public | BindingFlags.Instance) is { } found)
            {
                Guard.Run(() => found.Invoke(component, BindingFlags.DoNotWrapExceptions, null, found.GetParameters().Length == 0 ? null : [text], null));
                return;
            }

        Log.Warning($"Nobody takes the message {objectName}.{method}");
    }
}

public sealed record NativeCall(string Type, string Member, IReadOnlyList<object?> Arguments);
