using OrvoGame.Helper;

namespace OrvoGame.World.Stone;

/// <summary>The shift of hue, saturation and value on all pictures of one tile.</summary>
internal sealed class StoneTint
{
    public static readonly Color None = Configure.World.DeadStoneColor[0];

    private const float BlendSeconds = 0.45f;

    private readonly SpriteRenderer[] _pictures;
    private Color _shift;
    private Tween? _blend;

    /// <summary>Clears what the pictures' last tile left on them.</summary>
    public StoneTint(SpriteRenderer[] pictures)
    {
        _pictures = pictures;
        Show(None);
    }

    public void Set(Color shift)
    {
        Stop();
        Show(shift);
    }

    public void Blend(Color shift)
    {
        Stop();
        var from = _shift;
        _blend = Tween.On(_pictures[0].Object)
            .Value(static () => 0, part => Show(Color.Lerp(from, shift, part)), 1, BlendSeconds)
            .Call(() => Show(shift));
    }

    public void Stop() => _blend?.Stop();

    private void Show(Color shift)
    {
        _shift = shift;
        foreach (var picture in _pictures)
            MiscHelper.EnableHSV(picture, shift != None, shift);
    }
}
