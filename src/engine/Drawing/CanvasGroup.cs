namespace Tolvan.Engine;

/// <summary>Fades everything below its object, whatever its order or canvas.</summary>
public sealed class CanvasGroup : Component
{
    private float _alpha = 1;

    public float Alpha
    {
        get => _alpha;
        set
        {
            if (_alpha == value)
                return;
            _alpha = value;
            Host.Drawing.NoteFade(Object);
        }
    }

    protected override void OnEnable() => Host.Drawing.NoteFade(Object);

    protected override void OnDisable() => Host.Drawing.NoteFade(Object);
}
