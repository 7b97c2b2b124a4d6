namespace OrvoGame.World.Npc;

/// <summary>Something that others add to a state machine; it ticks and hears before the state does.</summary>
public abstract class FsmBaseHandler(BaseFsm fsm)
{
    protected BaseFsm Fsm { get; } = fsm;

    public virtual void OnTick(float deltaTime)
    {
    }

    /// <summary>True when neither later handlers nor the state shall hear it.</summary>
    public virtual bool OnEvent(NpcEvent message) => false;

    /// <summary>An animation has come to an event; true when no later handler shall hear it.</summary>
    public virtual bool OnMsgCode(string animation, NpcMsgCode msgCode) => false;
}
