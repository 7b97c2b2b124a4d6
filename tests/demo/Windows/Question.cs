using OrvoFramework;

namespace Tolvan.Demo;

/// <summary>Asks before something is done; it lies above all windows.</summary>
public sealed class Question : Window
{
    private Question(DemoGame game, string text, Action yes)
        : base(game, "Question", OrvoConfigure.CanvasTopName)
    {
        Get<Label>("Dialog/Text").Text = text;
        Bind("Dialog/Answers/No", Close);
        Bind("Dialog/Answers/Yes", () =>
        {
            Close();
            yes();
        });
    }

    public static void Open(DemoGame game, string text, Action yes)
    {
        if (!game.Windows.Open.Any(static window => window is Question))
            _ = new Question(game, text, yes);
    }
}
