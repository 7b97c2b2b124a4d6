namespace OrvoGame.UI.World;

/// <summary>How much lies in a pile.</summary>
public sealed class WorldElementPileUI : SceneUI
{
    public void RefreshInfo(int value) => this.SetText("NumText", $"+{value}");
}
