namespace Tolvan.Engine;

/// <summary>
/// Calls its listeners at a click. Not interactable or switched off it still takes the press, but nobody is called.
/// </summary>
public sealed class Button : Component, IPointerClick, ILitByMouse
{
    /// <summary>Listeners added by code.</summary>
    public event Action? Clicked;

    public bool Interactable { get; set; } = true;

    /// <summary>
    /// The listener of the layout, which always stays: an object and the name of a public method of a component on it.
    /// </summary>
    public SceneObject? Target { get; set; }

    public string? Call { get; set; }

    public SceneObject? Lit => IsOn && Interactable && HasListeners ? Object : null;

    public bool HasListeners => Clicked is not null || Call is not null;

    public void RemoveListeners() => Clicked = null;

    public void Click()
    {
        if (!IsOn || !Interactable)
            return;
        if (Target.Exists() && Call is not null)
            Guard.Run(this, static button => button.CallTarget());
        Guard.Raise(Clicked);
    }

    public void OnPointerClick(PointerEvent pointer) => Click();

    private void CallTarget()
    {
        foreach (var component in Target!.Components)
            if (component.GetType().GetMethod(Call!, Type.EmptyTypes) is { } method)
            {
                method.CreateDelegate<Action>(component)();
                return;
            }

        throw new MissingMethodException(Target.Name, Call);
    }
}
