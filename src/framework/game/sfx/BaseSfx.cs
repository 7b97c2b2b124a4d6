namespace OrvoFramework.Game;

/// <summary>An effect on a scene object of its own; <see cref="SfxManager"/> ticks it and clears it away.</summary>
public abstract class BaseSfx(string name, SceneObject transform) : GameEntity(name, transform)
{
    public abstract bool IsEnd();

    /// <param name="finished">Told once, when the effect has come to its end by itself.</param>
    public abstract void Play(string animationName, bool isLoop = false, Action? finished = null);

    public abstract void Pause();

    public abstract void Resume();

    public void Stop() => IsAlive = false;

    protected override float GetZOrder(Vector2 position) => 0;
}
