using OrvoGame.World.Work;

namespace OrvoGame.World.Npc;

/// <summary>For developers: writes on a worker what it is doing.</summary>
public sealed class NpcStatesScript : Component, IGuiHook
{
    private static readonly GuiStyle Style =
        new() { FontSize = 18, Color = new Color(0, 0, 1), Alignment = Alignment.Center };

    public BaseNpc? Master { get; set; }

    public static string GetNpcStates(BaseNpc npc)
    {
        var work = npc.Work;
        var job = work.GetContentType();
        var isMoving = npc.IsFsmState(FsmStateName.Move);
        return job switch
        {
            _ when npc.IsFsmState(FsmStateName.Idle) && !work.IsIndoors() => "Idle",
            _ when work.IsCarrying() => "carry",
            WorkContentType.None when isMoving => "Wandering",
            _ when work.IsSleeping => "Sleeping",
            _ when work.IsTired() => "Ready to Sleep",
            _ when work.IsResting => "Resting",
            WorkContentType.Rest => "Ready to Rest",
            WorkContentType.Collect or WorkContentType.Build or WorkContentType.Attack =>
                work.IsWorking() ? $"{job}ing" : $"Ready to {job}",
            _ => "",
        };
    }

    void IGuiHook.OnGui()
    {
        if (Master is not null)
            Host.Gui.LabelAt(Object.Position, GetNpcStates(Master), Style);
    }
}
