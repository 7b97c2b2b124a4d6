namespace OrvoGame.World.Element;

/// <summary>For developers: the seconds until a producer's next charge and next product, written above it.</summary>
public sealed class ElementScript(ElementMainEntity master) : Component, IGuiHook
{
    private static readonly GuiStyle Style = new() { FontSize = 18, Alignment = Alignment.Bottom };

    public void OnGui() => Host.Gui.LabelAt(Object.Position, GetString(), Style);

    public string GetString() => master.Fission is { } fission
        ? Line("Click", fission.GetClickFissionInterval()) + Line("Auto", fission.GetAutoFissionInterval())
        : "";

    private static string Line(string name, int seconds) => seconds == -1 ? "" : $"{name}: {seconds}\n";
}
