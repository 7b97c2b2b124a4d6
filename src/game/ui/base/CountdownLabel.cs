using OrvoGame.Helper;

namespace OrvoGame.UI;

/// <summary>A time left that may be shown every frame: its text is made only when it changes.</summary>
internal sealed class CountdownLabel(SceneObject parent, string path, string suffix = "")
{
    private int? _shown;

    public void Show(int seconds)
    {
        if (seconds == _shown)
            return;
        _shown = seconds;
        parent.SetText(path, MiscHelper.FormatDate(seconds) + suffix);
    }
}
