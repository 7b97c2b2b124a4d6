/*
 * Owns the shots in flight. CreateBullet adds one with its effect and sound, Tick moves them and
 * then removes the spent ones, and Dispose stops those that are left.
 */
using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.Helper;

namespace OrvoGame.World.Npc;

/// <summary>The shots in the air. They are not saved.</summary>
public sealed class BulletSystem(NpcLayer layer) : IDisposable
{
    private readonly List<BulletEntity> _bullets = [];

    public void CreateBullet(
        WorldBaseEntity target, Vector2 position, WorldDamageData damage, float speed, AssetUri effect)
    {
        var sfx = SfxManager.PlayParticleSfx(layer.GetTransform(), effect, true, position);
        if (sfx is not null)
        {
            EngineHelper.AddSortingOrder(sfx, 12);
            MiscHelper.ChangeParticleCustomSpace(sfx, layer.GetTransform());
        }
        _bullets.Add(new BulletEntity(sfx, position, target, damage, speed));
        AudioManager.PlaySound(Configure.Audio.Npc.AttackFire);
    }

    public void Tick(float deltaTime)
    {
        // Goes by index because a shot added during a hit would make a foreach throw; such a shot
        // is ticked in the same pass.
        for (var i = 0; i < _bullets.Count; i++)
            _bullets[i].Tick(deltaTime);
        // Waits until the loop is over, so no index shifts under it.
        _bullets.RemoveAll(static bullet => !bullet.IsAlive);
    }

    public void Dispose()
    {
        foreach (var bullet in _bullets)
            bullet.Dispose();
        _bullets.Clear();
    }
}
