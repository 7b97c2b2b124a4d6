using OrvoFramework.Core.Base;

namespace OrvoGame.World.Npc;

/// <summary>The figure: what it plays and which way it looks.</summary>
public sealed class NpcAnimation(Skeleton skeleton)
{
    private NpcAnimationMsg[] _messages = [];
    private NpcDirection _direction;
    private (string Name, bool IsLoop, float Speed)? _held;

    /// <summary>The scale that its template gives it.</summary>
    public float Size { get; } = skeleton.Object.LocalScale.X;

    /// <summary>What plays already goes on; what has ended begins again.</summary>
    public void Play(string name, bool loop, float speed = 1)
    {
        _held = null;
        skeleton.TimeScale = speed;
        if (skeleton.Current != name || skeleton.IsLoop != loop || IsEnd())
            skeleton.Play(name, loop);
    }

    /// <summary>It stands and breathes until it may go on.</summary>
    public void Hold(bool isHeld)
    {
        if (isHeld && _held is null && skeleton.Current is { } current)
        {
            var before = (current, skeleton.IsLoop, skeleton.TimeScale);
            Play(NpcClip.Idle, true);
            _held = before;
        }
        else if (!isHeld && _held is var (name, isLoop, speed))
        {
            Play(name, isLoop, speed);
        }
    }

    public bool IsEnd() => !skeleton.IsLoop && skeleton.IsComplete;

    public bool HasAnimation(string name) => skeleton.Clips?.Find(name) is not null;

    public bool IsPlaying(string name) => skeleton.Current == name && !IsEnd();

    /// <summary>The callback is told the animation and the code each time the animation comes to its event.</summary>
    /// <returns>The id to unregister it by.</returns>
    public uint RegisterMsg(string animation, string eventName, NpcMsgCode code, Action<string, NpcMsgCode> callback)
    {
        var message = new NpcAnimationMsg(IDGenerator.Get(), animation, eventName, code, callback);
        _messages = [.. _messages, message];
        skeleton.Event = OnSkeletonEvent;
        return message.ID;
    }

    public void UnRegisterMsg(uint id) => _messages = Array.FindAll(_messages, message => message.ID != id);

    public void SetDirection(NpcDirection direction)
    {
        if (direction == _direction)
            return;
        _direction = direction;
        ResetScale();
    }

    public void ResetScale() =>
        skeleton.Object.LocalScale = new Vector3(_direction == NpcDirection.Left ? -Size : Size, Size, 1);

    private void OnSkeletonEvent(string eventName)
    {
        foreach (var message in _messages)
            if (message.Animation == skeleton.Current && message.EventName == eventName)
                message.Callback(message.Animation, message.Code);
    }
}
