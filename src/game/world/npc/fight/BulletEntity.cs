/*
 * Flies one shot to its target and deals the damage on arrival. The flight time is fixed at
 * creation, while Tick aims anew at where the target is now. A target that dies first ends the
 * shot without damage. BulletSystem ticks it and drops it once IsAlive is false.
 */
using OrvoFramework.Game;
using OrvoFramework.Helper;

namespace OrvoGame.World.Npc;

/// <summary>A shot that follows its target and arrives when it would have, had that stood still.</summary>
/// <param name="effect">Without one it flies unseen.</param>
internal sealed class BulletEntity(
    ParticleSfx? effect, Vector2 beginPos, WorldBaseEntity target, WorldDamageData damage, float speed) : IDisposable
{
    /// <summary>
    /// At a distance of 6 and a speed of 12 it flies for 0.5 seconds, however far the target runs
    /// meanwhile.
    /// </summary>
    private readonly float _moveTime = Vector2.Distance(beginPos, GetAim(target)) / speed;
    private float _currentTime;

    public bool IsAlive { get; private set; } = true;

    public void Tick(float deltaTime)
    {
        _currentTime += deltaTime;
        if (!target.IsAlive)
        {
            Dispose();
        }
        else if (_currentTime >= _moveTime)
        {
            // Ends before the damage is dealt, so whatever the hit sets off finds the shot already
            // spent.
            Dispose();
            AudioManager.PlaySound(Configure.Audio.Npc.HitFire);
            target.OnDamage(damage);
        }
        else if (effect is { IsAlive: true })
        {
            var aim = GetAim(target);
            effect.Position = Vector2.Lerp(beginPos, aim, _currentTime / _moveTime);
            effect.Rotation = MathHelper.GetEngineAngle(new Vector3(aim - beginPos, 0));
        }
    }

    public void Dispose()
    {
        IsAlive = false;
        SfxManager.StopSfx(effect);
    }

    private static Vector2 GetAim(WorldBaseEntity target) =>
        target is BaseNpc npc ? npc.Position + npc.Actor.Middle : target.Position;
}
