using OrvoFramework.Core.BehaviorTree;
using OrvoGame.Helper;

namespace OrvoGame.World.Npc;

/// <summary>
/// What workers and enemies do next: four times a second the first branch whose condition holds is followed. A job that
/// one finds itself, or gets from the player, is a contract, and "GotoWork" leads it there.
/// </summary>
public static class AIFactory
{
    public static BehaviorNode CreateNormalAI()
    {
        var root = BehaviorFactory.CreatePrioritySelectorNode("Root", null, null);
        Add<AITerminal_ForceMove>(root, "ForceMove", static npc => npc.Action.IsForceMove);
        Add<AITerminal_GotoWork>(root, "GotoWork", HasJob);
        Add<AITerminal_Daze>(root, "Daze", static npc => npc.Work.NeedDaze && !npc.Work.IsTired());
        if (WorldHelper.IsCampWorld())
            Add<AITerminal_Wandering>(root, "Wandering", static npc => npc.Work.NeedWandering && !npc.Work.IsTired());
        Add<AITerminal_PublishOrder>(root, "PublishOrder", AITerminal_PublishOrder.HasBestWork);
        return root;
    }

    /// <summary>An enemy attacks, or stands.</summary>
    public static BehaviorNode CreateEmptyAI()
    {
        var root = BehaviorFactory.CreatePrioritySelectorNode("Root", null, null);
        Add<AITerminal_GotoWork>(root, "GotoWork", HasJob);
        Add<AITerminal_PublishOrder>(root, "PublishOrder", AITerminal_PublishOrder.HasBestWork);
        return root;
    }

    private static bool HasJob(BaseNpc npc) => npc.Work.IsValidContract();

    private static void Add<T>(BehaviorNode root, string name, Predicate<BaseNpc> condition)
        where T : AITerminal, new() =>
        BehaviorFactory.CreateTerminalNode<T>(name, root, new AIPrecondition(condition));

    private sealed class AIPrecondition(Predicate<BaseNpc> condition) : BehaviorPrecondition
    {
        public override bool ExternalCondition(BehaviorInputData input) => condition((BaseNpc)input.Params!);
    }
}
