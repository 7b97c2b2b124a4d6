using OrvoGame.Helper;

namespace OrvoGame.UI;

/// <summary>A time left that may be shown every frame: its text is made only when it changes.</summary>
internal sealed class CountdownLabel(SceneObject parent, string path, string suffix = "")
{
    private long? _shown;

    /// <param name="seconds">Below 0 it is over.</param>
    public void Show(long seconds)
    {
        // Beside days no seconds are written.
        seconds = seconds >= TimeSpan.SecondsPerDay ? seconds - seconds % 60 : Math.Max(seconds, 0);
        if (seconds == _shown)
            return;
        _shown = seconds;
        parent.SetText(path, MiscHelper.FormatDate(seconds) + suffix);
    }
}
