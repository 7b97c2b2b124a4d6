namespace OrvoFramework.Extend;

/// <summary>Brings a page view to rest on one page.</summary>
internal sealed class PageSnap(OrvoLoopView view)
{
    private const int None = -1;
    private const float Arrived = 5;

    private float _velocity;

    public event Action<int>? Changed;

    public int Target { get; private set; } = None;

    public bool IsOn => Target != None;

    public void Announce(int page) => Changed?.Invoke(page);

    public void GoTo(int page) => Target = Math.Min(page, view.TotalCount - 1);

    /// <summary>
    /// The nearer page; half way between two, the later one if the content moved toward smaller numbers.
    /// </summary>
    /// <param name="pages">How many pages the content is scrolled.</param>
    /// <param name="way">How far the drag has moved the content.</param>
    public void Choose(float pages, float way)
    {
        if (way == 0)
            return;
        var page = (int)pages;
        var rest = pages - page;
        if (rest < 0)
            Target = None;
        else
            GoTo(rest > 0.5f || rest == 0.5f && way < 0 ? page + 1 : page);
    }

    /// <summary>The content's next place on its way to the target's.</summary>
    public float Advance(float place, float target)
    {
        place = Scalar.SmoothDamp(place, target, ref _velocity, view.Elasticity, Host.Clock.UnscaledDelta);
        if (MathF.Abs(place - target) >= Arrived)
            return place;
        Announce(Target);
        Target = None;
        return target;
    }
}
