namespace Tolvan.Engine;

/// <summary>On what answers a click, beside its handlers.</summary>
public interface ILitByMouse
{
    /// <summary>Lights up with all below it while the mouse rests here; null when a click would do nothing.</summary>
    SceneObject? Lit { get; }
}

/// <summary>For what is no <see cref="Button"/>, or doesn't always do something when it is clicked.</summary>
public sealed class MouseLight : Component, ILitByMouse
{
    /// <summary>In place of the whole object.</summary>
    public SceneObject? Part { get; set; }

    /// <summary>Null for what always does.</summary>
    public Func<bool>? Answers { get; set; }

    public SceneObject? Lit => Answers?.Invoke() == false ? null : Part ?? Object;
}
