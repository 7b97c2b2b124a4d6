namespace Tolvan.Demo;

/// <summary>Fades away now and then and comes back.</summary>
public sealed class Shy : Component
{
    protected override void OnCreate()
    {
        Object.GetOrAdd<CanvasGroup>();
        Tween.On(Object).Wait(2).Fade(0.15f, 0.8f).Wait(1).Fade(1, 0.8f).Loop();
    }
}
