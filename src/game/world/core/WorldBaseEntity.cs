using OrvoFramework.Game;

namespace OrvoGame.World;

/// <param name="isPooled">The scene object outlives the entity: the factory takes it back.</param>
public abstract class WorldBaseEntity(string name, SceneObject? trans, bool isPooled = false)
    : GameEntity(name, trans, isPooled)
{
    private TouchEntity? _touch;

    /// <summary>False while it is off its place, as an element in the hand.</summary>
    public bool IsAttachLayer { get; set; }

    /// <summary>What the finger has to hit.</summary>
    protected virtual SceneObject TouchTarget => GetTransform();

    /// <summary>What lights up under the mouse.</summary>
    protected virtual SceneObject LitPart => TouchTarget;

    public TouchEntity RegisterTouch()
    {
        if (_touch is not null)
            return _touch;
        var light = TouchTarget.GetOrAdd<MouseLight>();
        (light.Part, light.Answers) = (LitPart, AnswersTouch);
        return _touch = TouchSystem.Instance.RegisterToucher(TouchTarget, true, true);
    }

    public TouchEntity? GetTouchEntity() => _touch;

    public void UnRegisterTouch()
    {
        if (_touch is not null)
            TouchSystem.Instance.UnregisterToucher(_touch);
        _touch = null;
    }

    public override void Tick(float deltaTime)
    {
    }

    public override void Dispose()
    {
        UnRegisterTouch();
        base.Dispose();
    }

    public virtual void OnDamage(WorldDamageData data)
    {
    }

    public virtual void OnOffline(long seconds)
    {
    }

    public virtual void OnClick()
    {
    }

    public virtual void OnDoubleClick()
    {
    }

    private bool AnswersTouch() => _touch is { Enabled: true } && TouchSystem.Instance.Enabled;
}
