namespace OrvoGame.World.Npc;

internal abstract class FsmBaseState(BaseNpc master)
{
    protected BaseNpc Master { get; } = master;

    protected NpcAnimation Animation => Master.Actor.Animation;

    /// <param name="message">What caused the change: each state knows its kind.</param>
    public abstract void OnEnter(NpcEvent? message);

    public abstract void OnTick(float deltaTime);

    public virtual void OnExit()
    {
    }
}
