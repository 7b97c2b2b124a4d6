namespace OrvoFramework.Core.Motion;

/// <summary>Takes one value of its master evenly from where it is at entry to its end.</summary>
/// <param name="isRelative">The end is added to the value at entry.</param>
public abstract class ChannelMotion(float time, Channel channel, Vector4 end, bool isRelative) : BaseMotion
{
    private float _currentTime;
    private Vector4 _begin;
    private Vector4 _target;

    public override void Enter()
    {
        _currentTime = 0;
        IsEnd = false;
        _begin = channel.Read(Master);
        _target = isRelative ? _begin + end : end;
    }

    public override void Tick(float deltaTime)
    {
        _currentTime += deltaTime;
        IsEnd = _currentTime >= time;
        channel.Write(Master, IsEnd ? _target : channel.Blend(_begin, _target, _currentTime / time));
    }
}
