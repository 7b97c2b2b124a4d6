using UI.Extension;

namespace OrvoGame.UI.Guide;

/// <summary>The words that go with a mask. They keep on the screen and out of the hole's way.</summary>
internal sealed class GuideTipBox(SceneObject box)
{
    private const float ShowTime = 0.4f;
    private const float Margin = 20;

    /// <summary>Between the text and the box's height.</summary>
    private const float Padding = 68;

    private const float LowestHeight = 120;

    private readonly TypeWriterEffect _typeWriter = box.Find("DesText")!.Get<TypeWriterEffect>()!;
    private readonly RectPlacement _rect = box.Rect!;
    private Vector2 _percent;
    private bool _isTyping;

    /// <param name="textId">Below 1 for no box.</param>
    /// <param name="percent">Of an upright screen, where its lower left corner would like to be.</param>
    public void Set(int textId, Vector2 percent)
    {
        _percent = percent;
        box.SetActive(textId > 0);
        if (textId < 1)
            return;
        _typeWriter.SetText(textId);
        var textHeight = _typeWriter.Object.Get<Label>()!.MeasuredHeight;
        _rect.Size = _rect.Size with { Y = Math.Max(textHeight + Padding, LowestHeight) };
        box.LocalScale = Vector3.Zero;
        box.Get<CanvasGroup>()!.Alpha = 0;
        Tween.On(box).Scale(1, ShowTime);
        Tween.On(box).Fade(1, ShowTime, Ease.InCubic).Call(() => _isTyping = true);
    }

    public void Hide(float seconds)
    {
        Tween.StopAll(box);
        Tween.On(box).Scale(0, seconds);
        Tween.On(box).Fade(0, seconds, Ease.OutCircular);
    }

    public void Tick(float deltaTime)
    {
        if (_isTyping)
            _typeWriter.Advance(deltaTime);
    }

    /// <summary>On a wide screen it stands as on an upright one about the hole.</summary>
    /// <param name="taken">What it must not cover.</param>
    public void Place(Rect screen, Rect taken)
    {
        var half = _rect.Size / 2;
        var limit = Vector2.Max(screen.Max - half - new Vector2(Margin), Vector2.Zero);
        var upright = Configure.WindowSize with { Y = screen.Height };
        var spare = Math.Max(screen.Width - upright.X, 0) / 2;
        var wish = (_percent - new Vector2(0.5f)) * upright + half;
        wish.X += Math.Clamp(taken.Center.X, -spare, spare);
        var center = Vector2.Clamp(wish, -limit, limit);
        var (above, below) = (taken.Max.Y + Margin + half.Y, taken.Min.Y - Margin - half.Y);
        if (center.Y > below && center.Y < above)
        {
            var goesUp = below < -limit.Y || (above <= limit.Y && center.Y > taken.Center.Y);
            center.Y = Math.Clamp(goesUp ? above : below, -limit.Y, limit.Y);
        }
        _rect.AnchoredPosition = center;
    }
}
