namespace OrvoFramework.Core.Motion;

/// <summary>A wait of nothing still takes a tick.</summary>
public sealed class WaitTimeMotion(float time) : BaseMotion
{
    private float _currentTime;

    public override void Enter()
    {
        _currentTime = time;
        IsEnd = false;
    }

    public override void Tick(float deltaTime)
    {
        _currentTime -= deltaTime;
        IsEnd = _currentTime <= 0;
    }
}
