/*
 * Uncovers a label's text step by step by raising ShownCharacters. SetText hides the words and
 * restarts both timers, Advance turns elapsed time into fixed ticks, and OnTick takes the steps.
 * While _typing is set there is more to show.
 */
using OrvoFramework.Core.Log;
using OrvoGame;

namespace UI.Extension;

/// <summary>Types the text of the label beside it. Its window ticks it.</summary>
public sealed class TypeWriterEffect : Component
{
    private const float StartDelay = 0.3f;
    private const float StepTime = 0.008f;
    private const float FrameTime = 1f / 60;
    private const int StepLength = 2;

    /// <summary>How far ahead a colour tag is looked for.</summary>
    private const int RichLength = 8;

    private const int ColorStartLength = 14;
    private const int ColorEndLength = 8;

    private Label? _typing;
    private float _startTimer;
    private float _timer;
    private float _untold;

    public bool IsTyping => _typing is not null;

    public void SetText(int id)
    {
        var words = Lang.Get(id);
        if (string.IsNullOrEmpty(words))
        {
            // Ends a text still being typed, so IsTyping turns false.
            _typing = null;
            OLogger.OError($"{nameof(TypeWriterEffect)} Text is null, Lang Id {id}");
            return;
        }
        _typing = Object.Get<Label>()!;
        _typing.Text = words;
        _typing.ShownCharacters = 0;
        _startTimer = _timer = 0;
    }

    /// <summary>In ordinary frames, so slow machines and fast displays type as fast.</summary>
    public void Advance(float deltaTime)
    {
        _untold += deltaTime;
        // Rounding may leave a negative rest: at 144 pictures a second, 0.42 of a frame gives no
        // tick, then 0.83 gives one and leaves -0.17.
        var frames = (int)MathF.Round(_untold / FrameTime);
        _untold -= frames * FrameTime;
        for (var i = 0; i < frames; i++)
            OnTick(FrameTime);
    }

    /// <summary>One step at most, however long the frame was.</summary>
    public void OnTick(float deltaTime)
    {
        // The step timer gathers time only once the start delay is over.
        if (_typing is null || (_startTimer += deltaTime) <= StartDelay || (_timer += deltaTime) < StepTime)
            return;
        _timer = 0;
        var position = _typing.ShownCharacters + StepLength;
        _typing.ShownCharacters = position + GetTagLength(_typing.Text, position);
        if (_typing.ShownCharacters >= _typing.Text.Length)
            _typing = null;
    }

    private static int GetTagLength(string words, int position)
    {
        // Keeps the slice inside the text: of 20 characters, position 11 is the last one looked
        // at.
        if (position >= words.Length - RichLength)
            return 0;
        // The closing tag is tested first, as "/color" also contains "color".
        var ahead = words.AsSpan(position, RichLength);
        if (ahead.Contains("/color", StringComparison.Ordinal))
            return ColorEndLength;
        return ahead.Contains("color", StringComparison.Ordinal) ? ColorStartLength : 0;
    }
}
