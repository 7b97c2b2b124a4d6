namespace Tolvan.Engine;

/// <summary>
/// Enter and Space press it. For the way on from a window: never for what costs gems or money, or can't be taken back.
/// </summary>
public sealed class MainButton : Component
{
    protected override void OnEnable() => Host.Input.MainKeys.Add(this);

    protected override void OnDisable() => Host.Input.MainKeys.Remove(this);
}
