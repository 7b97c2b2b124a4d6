namespace OrvoFramework.Core.Motion;

/// <summary>
/// One motion after the other. Steps that take no time run together with the one before them; a step that takes time
/// is entered in the tick after the end of the one before and moves from the tick after that.
/// </summary>
public class SequenceMotion : BaseMotion
{
    private readonly BaseMotion[] _subMotions;
    private BaseMotion? _current;
    private int _index;

    public SequenceMotion(params BaseMotion[]? args)
    {
        _subMotions = args ?? [];
        IsEnd = _subMotions.Length == 0;
    }

    public override void Enter()
    {
        IsEnd = false;
        _index = -1;
        _current = null;
        Activate();
    }

    public override void Tick(float deltaTime)
    {
        if (_current is { IsEnd: true })
            Activate();
        else
            _current?.Tick(deltaTime);
    }

    /// <summary>What follows the last motion; -1 ends the sequence.</summary>
    protected virtual int GetNextMotionIndex() => _index + 1 < _subMotions.Length ? _index + 1 : -1;

    /// <summary>Goes on to the next motion that takes time. A whole round without any ends the sequence.</summary>
    private void Activate()
    {
        for (var steps = 0; ; steps++)
        {
            _current?.Exit();
            _index = steps < _subMotions.Length ? GetNextMotionIndex() : -1;
            if (_index < 0)
            {
                _current = null;
                IsEnd = true;
                return;
            }
            _current = _subMotions[_index];
            _current.Master = Master;
            _current.Enter();
            if (!_current.IsEnd)
                return;
        }
    }
}
