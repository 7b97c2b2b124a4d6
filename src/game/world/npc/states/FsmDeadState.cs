/*
 * Plays the death clip once with the AI switched off; when the clip has ended, OnTick hands over
 * the reward and takes the NPC out.
 */
using OrvoFramework.Game;
using Resource;

namespace OrvoGame.World.Npc;

internal sealed class FsmDeadState(BaseNpc master) : FsmBaseState(master)
{
    public override void OnEnter(NpcEvent? message)
    {
        Animation.Play(NpcClip.Die, false);
        Master.AI.EnableAI(false);
        Master.Actor.PlayEffect(ResDefine.SfxCombat.EffEnemyDeath);
        AudioManager.PlaySound(Configure.Audio.Npc.EnemyGone);
    }

    public override void OnTick(float deltaTime)
    {
        if (!Animation.IsEnd())
            return;
        // Comes before PopSelf because it still reads the NPC's world and position; a null or
        // empty reward is skipped.
        if (Master.DeathReward is { Length: > 0 } reward)
            Master.GetWorld().GetElementLayer()
                .PushElementList(reward, Master.GetMapPosition(), true, true, Master.Position);
        Master.PopSelf();
    }
}
