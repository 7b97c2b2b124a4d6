namespace OrvoGame;

/// <summary>Asks for a long text, or only shows one, on a line of its own.</summary>
public sealed class InputStringHackerEntityList(string title, string text, Action<string>? callback)
    : InputHackerEntity(title)
{
    public override void Draw(Gui gui, HackerStyles styles)
    {
        base.Draw(gui, styles);
        text = gui.TextField(text, MaxLength, styles.TextField);
    }

    protected override void Confirm() => callback?.Invoke(text);
}
