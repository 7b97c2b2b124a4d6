using OrvoFramework.Core.BehaviorTree;

namespace OrvoGame.World.Npc;

/// <summary>Lets it decide four times a second what to do, but not in the player's hand.</summary>
public sealed class NpcAIModule(BaseNpc master) : NpcBaseModule(master)
{
    private readonly BehaviorInputData _input = new()
    {
        Enabled = true,
        Node = master.IsEnemy ? AIFactory.CreateEmptyAI() : AIFactory.CreateNormalAI(),
        Params = master,
        TickTime = Configure.Npc.NpcAIInterval,
        DeltaTime = Configure.Npc.NpcAIInterval,
    };

    public void EnableAI(bool enabled) => _input.Enabled = enabled;

    /// <summary>Decides in the next frame: after an order of the player, or at the end of a way.</summary>
    public void Hurry() => _input.TickTime = 0;

    public override void Tick(float deltaTime)
    {
        if (!_input.Enabled || !Master.IsAttachLayer)
            return;
        _input.TickTime -= deltaTime;
        if (_input.TickTime > 0)
            return;
        _input.TickTime = Configure.Npc.NpcAIInterval;
        if (_input.Node!.Evaluate(_input))
            _input.Node.Tick(_input);
    }
}
