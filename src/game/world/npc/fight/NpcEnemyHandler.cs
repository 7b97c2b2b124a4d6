/*
 * Turns a double tap on an enemy into a forced attack order, provided the enemy has the BeAttack
 * state. The result goes to the toast either way, and the battle effect and sound follow only on
 * success.
 */
using OrvoFramework.Game;
using OrvoGame.Helper;
using OrvoGame.World.Work;
using Resource;

namespace OrvoGame.World.Npc;

/// <summary>A double tap calls a worker to fight it.</summary>
public sealed class NpcEnemyHandler(BaseNpc master) : INpcHandler
{
    public void OnDoubleClick()
    {
        if (!master.Data.IsState(NpcState.BeAttack))
            return;
        var order = new WorkOrderDescriptor(master, WorkContentType.Attack, true);
        var state = master.GetWorld().WorkSys.PublishOrder(order);
        WorldHelper.ShowWorkPublishStateToast(state, master.Position + master.Actor.Top);
        if (state != WorkPublishState.Succeed)
            return;
        master.Actor.PlayEffect(ResDefine.SfxCombat.EffBattleStart);
        AudioManager.PlaySound(Configure.Audio.World.CallNpcUri);
    }
}
