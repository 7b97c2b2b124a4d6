namespace OrvoGame.World.Npc;

/// <summary>It stands, and shows how it is: held by the player, loaded, tired or well.</summary>
internal sealed class FsmIdleState(BaseNpc master) : FsmBaseState(master)
{
    public override void OnEnter(NpcEvent? message) => OnTick(0);

    public override void OnTick(float deltaTime)
    {
        if (Master.Actor.IsLifted)
            Animation.Play(NpcClip.Dangle, true);
        else if (Master.Work.IsCarrying())
            Animation.Play(NpcClip.Hold, true);
        else if (!Animation.IsPlaying(NpcClip.Joy))
            Animation.Play(Master.Work.IsTired() && !Master.IsEnemy ? NpcClip.Doze : NpcClip.Idle, true);
    }
}
