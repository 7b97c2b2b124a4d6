namespace OrvoGame.World.Npc;

/// <summary>For developers: writes on a worker what it is doing.</summary>
public sealed class NpcStatesScript : Component, IGuiHook
{
    private static readonly GuiStyle Style =
        new() { FontSize = 18, Color = new Color(0, 0, 1), Alignment = Alignment.Center };

    public BaseNpc? Master { get; set; }

    void IGuiHook.OnGui()
    {
        if (Master is not null)
            Host.Gui.LabelAt(Object.Position, NpcHelper.GetNpcStates(Master), Style);
    }
}
