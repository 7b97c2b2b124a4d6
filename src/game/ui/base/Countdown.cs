using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.Helper;

namespace OrvoGame.UI;

/// <summary>A time left that may be set every frame: its text is made only when it changes.</summary>
internal static class Countdown
{
    /// <inheritdoc cref="SetCountdown(SceneObject, string, long, string)"/>
    public static void SetCountdown(this WidgetRoot window, string path, long seconds, string suffix = "") =>
        window.UITransform.SetCountdown(path, seconds, suffix);

    /// <param name="seconds">Below 0 it is over.</param>
    public static void SetCountdown(this SceneObject parent, string path, long seconds, string suffix = "")
    {
        if (UIHelper.GetComponent<Label>(parent, path) is not { } label)
            return;

        // Beside days no seconds are written.
        seconds = seconds >= TimeSpan.SecondsPerDay ? seconds - seconds % 60 : Math.Max(seconds, 0);
        var last = label.Object.GetOrAdd<LastTime>();
        if (seconds != last.Seconds)
            (last.Seconds, last.Text) = (seconds, MiscHelper.FormatDate(seconds) + suffix);
        label.Text = last.Text;
    }

    private sealed class LastTime : Component
    {
        public long Seconds { get; set; } = -1;

        public string Text { get; set; } = "";
    }
}
