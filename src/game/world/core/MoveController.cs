using OrvoFramework.Game;
using OrvoFramework.Interface;

namespace OrvoGame.World;

/// <summary>Moves one object along a straight line in a given time. Its owner ticks it.</summary>
public sealed class MoveController(SceneObject master) : ITick
{
    private const float ShortestTime = 0.016f;
    private const float SamePlace = 0.00001f;

    private readonly GameEntity? _entity;
    private Vector3 _beginPos;
    private Vector3 _endPos;
    private float _moveTime;
    private float _currentTime;
    private Action? _finishCallback;

    /// <summary>An entity gets the depth of every place on its way.</summary>
    public MoveController(GameEntity master)
        : this(master.GetTransform()) => _entity = master;

    public bool IsMoving { get; private set; }

    /// <param name="force">Replaces a move under way, whose callback is dropped.</param>
    public void MoveTo(Vector2 targetPos, float moveTime, bool force, Action? finished)
    {
        if (IsMoving && !force)
            return;
        if (IsMoving && Vector3.Distance(_endPos, new Vector3(targetPos, 0)) < SamePlace)
        {
            finished?.Invoke();
            return;
        }

        IsMoving = true;
        _beginPos = master.LocalPosition;
        _endPos = new Vector3(targetPos, _beginPos.Z);
        _moveTime = Math.Max(moveTime, ShortestTime);
        _currentTime = 0;
        _finishCallback = finished;
    }

    public void Tick(float deltaTime)
    {
        if (!IsMoving)
            return;
        _currentTime += deltaTime;
        var hasArrived = _currentTime >= _moveTime;
        var position = hasArrived ? _endPos : Vector3.Lerp(_beginPos, _endPos, _currentTime / _moveTime);
        if (_entity is null)
            master.LocalPosition = position;
        else
            _entity.Position = position.AsVector2();
        if (!hasArrived)
            return;
        Stop();
        _finishCallback?.Invoke();
    }

    /// <summary>Where it is, without calling back.</summary>
    public void Stop() => IsMoving = false;
}
