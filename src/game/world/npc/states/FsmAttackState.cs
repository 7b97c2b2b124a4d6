/*
 * Swings at one target again and again until it is dead, then asks the actor for the idle state.
 * OnTick runs two clocks: _time counts up to the next swing, and _attackTime counts down from the
 * start of a swing to the moment Throw creates the bullet.
 */
using OrvoGame.Helper;

namespace OrvoGame.World.Npc;

internal sealed class FsmAttackState(BaseNpc master) : FsmBaseState(master)
{
    /// <summary>From the start of a swing to the throw.</summary>
    private const float AttackTriggerTime = 0.15f;
    private const float BulletSpeed = 3;

    private NpcAttackEvent _attack = null!;
    private float _interval;
    private float _time;
    private float _attackTime;

    public override void OnEnter(NpcEvent? message)
    {
        _attack = (NpcAttackEvent)message!;
        // Starting with a full interval makes the first tick swing at once.
        _time = _interval = Master.CalcFinalAttr(NpcAttrIndex.AttackSpeed);
        _attackTime = 0;
        Animation.Play(NpcClip.Idle, true);
    }

    public override void OnTick(float deltaTime)
    {
        if (!_attack.Target.IsAlive)
        {
            Master.Actor.ChangeToIdleState();
            return;
        }
        if (Animation.IsEnd())
            Animation.Play(NpcClip.Idle, true);
        if (_attackTime > 0 && (_attackTime -= deltaTime) <= 0)
            Throw();
        _time += deltaTime;
        if (_time < _interval)
            return;
        // The rest is kept: at an interval of 1, a _time of 1.02 leaves 0.02 towards the next
        // swing.
        _time -= _interval;
        // With an interval of 0.1 the throw is due after 0.1; at 0.15 the next swing would reset
        // the countdown first.
        _attackTime = Math.Min(AttackTriggerTime, _interval);
        Animation.Play(NpcClip.Attack, false);
    }

    private void Throw()
    {
        Master.Actor.FaceToPosition(_attack.Target.Position);
        var value = TalentHelper.CalculateNpcAttack(Master.CalcFinalAttr(NpcAttrIndex.Attack));
        // Capped before the cast, as 40000 would not fit a short.
        var damage = new WorldDamageData(Master, (short)Math.Min(value, short.MaxValue), _attack.IsForce);
        var from = Master.Position + Master.Actor.Middle;
        Master.GetLayer().BulletSys.CreateBullet(
            _attack.Target, from, damage, BulletSpeed, WorldHelper.GetNpcAttackUri(Master.Race));
    }
}
