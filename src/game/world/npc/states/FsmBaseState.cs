using OrvoFramework.Game;

namespace OrvoGame.World.Npc;

internal abstract class FsmBaseState(BaseNpc master)
{
    private float _audioTime;

    protected BaseNpc Master { get; } = master;

    protected NpcAnimation Animation => Master.Actor.Animation;

    /// <param name="message">What caused the change: each state knows its kind.</param>
    public abstract void OnEnter(NpcEvent? message);

    public abstract void OnTick(float deltaTime);

    public virtual void OnExit()
    {
    }

    protected void SoundEverySecond(AssetUri sound, float deltaTime)
    {
        _audioTime -= deltaTime;
        if (_audioTime > 0)
            return;
        _audioTime = 1;
        AudioManager.PlaySound(sound);
    }
}
