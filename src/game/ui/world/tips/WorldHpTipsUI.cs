namespace OrvoGame.UI.World;

/// <summary>How much more something can take.</summary>
public sealed class WorldHpTipsUI : WorldBaseTipsUI
{
    public void RefreshInfo(short cur, short max) => ShowProgress("Hp:", cur, max);
}
